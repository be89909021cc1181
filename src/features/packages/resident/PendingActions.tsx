import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { makePackagesReceived, unlessNow } from '../api';
import type { PackageRecord } from '../records';
import { RequestAccessCodePopup } from '../RequestAccessCodePopup';
import { usePackagesSubmitButton } from './usePackagesSubmitButton';

const CODE_TEXT =
  "Enter this one-time code on the tablet at the Package Room door to unlock it. The code stays valid until it's used.";

type Props = { selected: PackageRecord[]; onDeselect: () => void };

/** The button under the pending packages, with what it opens. */
export function PendingActions({ selected, onDeselect }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const [isCodeShown, setIsCodeShown] = useState(false);

  const { submit: markAsReceived, isSubmitting } = useSubmit(async () => {
    try {
      await makePackagesReceived({ ids: selected.map(({ id }) => id) }).catch(
        unlessNow('Received', selected),
      );
      showMessage({ type: 'success', message: 'Package(s) successfully received' });
    } finally {
      onDeselect();
    }
  });
  const { label, ...button } = usePackagesSubmitButton({
    selected,
    markAsReceived,
    showAccessCode: () => setIsCodeShown(true),
    requestDelivery: () =>
      navigation.navigate(SCREEN_NAMES.APP_REQUEST_PACKAGES, { packages: selected }),
  });

  return (
    <ScrollViewFooter style={styles.footer}>
      <Button size="medium" style={styles.button} loading={isSubmitting} {...button}>
        {label}
      </Button>
      <RequestAccessCodePopup
        isOpen={isCodeShown}
        onClose={() => setIsCodeShown(false)}
        text={CODE_TEXT}
      />
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  // The settings follow below.
  footer: { paddingTop: 8, paddingBottom: 0 },
  button: { gap: 8 },
});
