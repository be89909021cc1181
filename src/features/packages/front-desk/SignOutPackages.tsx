import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { FoundDraft } from '@/components/forms/FoundDraft';
import { SignatureComponent } from '@/components/signature/SignatureComponent';
import type { SignaturePadHandle } from '@/components/signature/SignaturePad';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useDraft } from '@/core/forms/drafts';
import { leave, type ScreenProps } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { findReceived, signOutPackages, unlessNow } from '../api';
import { getProperName, numberOf } from '../data/packageTexts';
import { PackageRows } from '../PackageRows';
import { PartHeading } from '../PartHeading';
import type { PackageRecord } from '../records';
import { ResidentHeader } from '../ResidentHeader';
import { ProofPhoto } from './ProofPhoto';

export type ProofKind = 'signature' | 'image';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_SIGN_OUT_PACKAGES: {
      /** All of one resident. */
      packages: PackageRecord[];
      /** How the pick-up is confirmed; what is handed over in person is always signed for. */
      mode?: ProofKind;
    };
  }
}

const nameOf = (one: PackageRecord) => `${getProperName(one.carrier)} ${numberOf(one)}`;

/** Staff hand packages over, against a signature or a photo. */
export function SignOutPackages({ navigation, route }: ScreenProps<'APP_SIGN_OUT_PACKAGES'>) {
  const { packages: chosen, mode } = route.params;
  const [packages, setPackages] = useState(chosen);
  const isSignedFor =
    mode === 'signature' || chosen.some(({ deliveryType }) => deliveryType === 'toHand');
  const pad = useRef<SignaturePadHandle>(null);
  const [isSigned, setIsSigned] = useState(false);
  /** Whoever has the packages by now may have gone: no second photo can be taken. */
  const draft = `packages ${chosen.map(({ id }) => id).join(', ')}: proof`;
  const [photo, setPhoto, isMine] = useDraft<Picture | null>(draft, null);

  const end = () => {
    setIsSigned(false);
    setPhoto(null);
    leave(navigation);
  };
  const { submit, isSubmitting } = useSubmit(
    async () => {
      const proof = isSignedFor
        ? { signature: await pad.current?.read() }
        : { deliveryImage: photo };
      const received = await findReceived(packages);
      if (received.length > 0) {
        const others = packages.filter((one) => !received.includes(one));
        if (others.length > 0) setPackages(others);
        else end();
        throw new Error(`Received meanwhile: ${received.map(nameOf).join(', ')}`);
      }
      const ids = packages.map(({ id }) => id);
      await signOutPackages(createFormDataWithImageArrays({ ids, ...proof }), ids)
        .catch(unlessNow('Received', packages))
        .catch(whenRefused('There was some problem with signing out.'));
      showMessage({ type: 'success', message: 'Packages were successfully signed out.' });
      end();
    },
    { draft },
  );

  const hasProof = isSignedFor ? isSigned : photo !== null;
  const { residentAvatar, residentName, residentUnit } = chosen[0];
  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          disabled={!hasProof}
          loading={isSubmitting}
          style={hasProof && styles.dark}
          onPress={submit}
        >
          Sign out
        </Button>
      }
    >
      {!isSignedFor && photo && !isMine && <FoundDraft draft={draft} />}
      <ResidentHeader avatar={residentAvatar} name={residentName} apartment={residentUnit} />
      <PackageRows packages={packages} numberOf={numberOf} />
      {isSignedFor ? (
        <View>
          <PartHeading>Recipient&apos;s signature</PartHeading>
          <SignatureComponent pad={pad} onChange={setIsSigned} />
        </View>
      ) : (
        <ProofPhoto photo={photo} onChange={setPhoto} />
      )}
      <LeaveQuestion
        isUnsaved={isSigned || (isMine && photo !== null)}
        isSending={isSubmitting}
        draft={draft}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24 },
  dark: { backgroundColor: COLOR_BLACK_800 },
});
