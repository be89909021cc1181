import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { COLOR_BLACK_800, COLOR_RED_200, COLOR_RED_500 } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { refuseIfReceived, removePackage, unlessNow } from '../api';
import { isReceived } from '../data/packageTexts';
import type { PackageRecord } from '../records';
import { DeleteModal } from './DeleteModal';
import { SignOutModal } from './SignOutModal';
import type { ProofKind } from './SignOutPackages';

type Props = {
  selected: PackageRecord[];
  /** Then the packages themselves say how they are handed over. */
  isDoorToDoor: boolean;
};

/** Deletes the ticked packages, or hands them over. */
export function ResidentPackagesActions({ selected, isDoorToDoor }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const [openModal, setOpenModal] = useState<'delete' | 'method' | null>(null);
  const closeModal = () => setOpenModal(null);

  const { submit: remove, isSubmitting } = useSubmit(async () => {
    try {
      await refuseIfReceived(selected);
      await removePackage({ ids: selected.map(({ id }) => id) }).catch(
        unlessNow(undefined, selected),
      );
      showMessage({ type: 'success', message: 'Packages deleted successfully' });
    } finally {
      closeModal();
    }
  });
  const signOut = (mode?: ProofKind) =>
    navigation.navigate(SCREEN_NAMES.APP_SIGN_OUT_PACKAGES, { packages: selected, mode });

  const isNone = selected.length === 0;
  const canSignOut =
    !isNone && !isSubmitting && !selected.some((one) => one.signature || isReceived(one));
  return (
    <ScrollViewFooter style={styles.row}>
      <Button
        size="large"
        disabled={isNone}
        style={[styles.button, !isNone && styles.red]}
        placeholderStyle={!isNone && styles.redText}
        onPress={() => setOpenModal('delete')}
      >
        {isNone ? 'Delete' : `Delete (${selected.length})`}
      </Button>
      <Button
        size="large"
        disabled={!canSignOut}
        style={[styles.button, canSignOut && styles.dark]}
        onPress={() => (isDoorToDoor || packageRoomAvailable ? signOut() : setOpenModal('method'))}
      >
        {canSignOut ? `Sign out (${selected.length})` : 'Sign out'}
      </Button>
      <DeleteModal
        isVisible={openModal === 'delete'}
        isBusy={isSubmitting}
        onClose={closeModal}
        onConfirm={remove}
      />
      <SignOutModal isVisible={openModal === 'method'} onClose={closeModal} onChoose={signOut} />
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  dark: { backgroundColor: COLOR_BLACK_800 },
  red: { backgroundColor: COLOR_RED_200 },
  redText: { color: COLOR_RED_500, fontSize: 18 },
});
