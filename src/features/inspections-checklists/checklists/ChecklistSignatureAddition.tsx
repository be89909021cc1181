import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { SignatureComponent } from '@/components/signature/SignatureComponent';
import type { SignaturePadHandle } from '@/components/signature/SignaturePad';
import { Text } from '@/components/Text';
import { RADIUS, SPACE } from '@/components/theme/tokens';
import { leave, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import { inTurn } from '../rooms/inTurn';
import { SlowNote } from '../rooms/SlowNote';
import { roomsOf } from './rooms';
import { showEnd } from './showEnd';
import { SignatureIntroduction } from './SignatureIntroduction';
import { useOpenChecklist } from './useOpenChecklist';
import { changeChecklist } from './work';

type Props = ScreenProps<'ChecklistSignatureAddition'>;

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChecklistSignatureAddition: {
      revisionMode?: boolean;
      isGuided?: boolean;
      name: string;
      checklistId?: number;
    };
  }
}

/** A checklist ends with the resident's signature. */
export function ChecklistSignatureAddition({ navigation, route }: Props) {
  const { revisionMode = false, name, checklistId } = route.params;
  const dispatch = useAppDispatch();
  const checklist = useOpenChecklist(checklistId);
  const reward = useReward('checklists:complete');
  const pad = useRef<SignaturePadHandle>(null);
  const [isSigning, setIsSigning] = useState(false);
  const [isSigned, setIsSigned] = useState(false);

  const { submit, isSubmitting } = useSubmit(
    (id: number, signatures: string) =>
      inTurn({ kind: 'checklist', id }, () =>
        dispatch(
          changeChecklist(id, (latest) => ({
            ...latest,
            signatures,
            status: 'Pending Approval',
            rooms: roomsOf(latest).map((room) => ({ ...room, revisionRequested: false })),
          })),
        ),
      ),
    { done: 'Your checklist is signed.' },
  );
  const finish = async () => {
    const signature = await pad.current?.read();
    if (!signature) return setIsSigned(false);
    if (!checklist || !(await submit(checklist.id, signature))) return;
    setIsSigned(false);
    const end = () => {
      if (!navigation.isFocused()) return;
      showEnd(navigation, 'ChecklistFinalView', { name: name ?? '', checklistId: checklist.id });
    };
    // Where somebody has to approve it, the points come with the approval.
    if (checklist.approvalRequired) end();
    else reward.complete(end);
  };

  const goBack = () =>
    revisionMode
      ? navigation.popTo('ChecklistInspection', { revisionMode, checklistId })
      : leave(navigation);
  if (!isSigning) {
    return (
      <SignatureIntroduction
        revisionMode={revisionMode}
        onSign={() => setIsSigning(true)}
        onBack={goBack}
      />
    );
  }
  return (
    <FormPage
      footerStyle={styles.footer}
      footer={
        <>
          <SlowNote isBusy={isSubmitting} />
          <Button
            size="large"
            disabled={!isSigned}
            loading={isSubmitting}
            onPress={() => void finish()}
          >
            Finish & Submit
          </Button>
        </>
      }
    >
      <View pointerEvents={isSubmitting ? 'none' : 'auto'}>
        <Text size="title" accessibilityRole="header" style={styles.heading}>
          Signature
        </Text>
        <SignatureComponent pad={pad} onChange={setIsSigned} style={styles.box} />
      </View>
      <LeaveQuestion isUnsaved={isSigned} isSending={isSubmitting} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  footer: { gap: SPACE.small },
  heading: { fontWeight: '600' },
  box: { height: 300, borderColor: '#ebebeb', borderRadius: RADIUS.medium },
});
