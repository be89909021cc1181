import { useNavigation } from '@react-navigation/native';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { COLOR_BLACK_800, COLOR_RED_200, COLOR_RED_500 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { leave, SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { unlessGone, whenRefused } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { refuseIfReceived, removePackage, unlessNow } from '../api';
import type { PackageRecord } from '../records';

type Props = { shown: PackageRecord };

/** The resident has it brought, or moves the delivery. */
export function ResidentActions({ shown }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  return (
    <ScrollViewFooter>
      <Button
        size="large"
        testID="footerButtons"
        onPress={() =>
          navigation.navigate(SCREEN_NAMES.APP_REQUEST_PACKAGES, { packages: [shown] })
        }
      >
        {shown.status === 'Requested' ? 'Reschedule' : 'Request Package(s)'}
      </Button>
    </ScrollViewFooter>
  );
}

export function StaffActions({ shown }: Props) {
  const navigation = useNavigation<ScreenNavigation>();

  const { submit: remove, isSubmitting } = useSubmit(async () => {
    await refuseIfReceived([shown]);
    await removePackage({ ids: [shown.id] })
      .catch(unlessNow(undefined, [shown]))
      .catch(unlessGone)
      .catch(whenRefused('something went wrong while removing the package'));
    leave(navigation);
    showMessage({ type: 'success', message: 'Package deleted successfully' });
  });

  const edit = () =>
    navigation.navigate(SCREEN_NAMES.APP_ADD_PACKAGE, {
      id: shown.clientId,
      buildingId: shown.buildingId,
      apartment: shown.residentUnit ?? '',
      clientName: shown.residentName ?? '',
      avatar: shown.residentAvatar ?? '',
      packageData: shown,
    });

  return (
    <ScrollViewFooter style={styles.row}>
      <Button
        testID="removeButton"
        accessibilityLabel="Delete package"
        size="large"
        loading={isSubmitting}
        indicatorColor={COLOR_RED_500}
        style={styles.remove}
        onPress={remove}
      >
        <TrashIcon testID="trashIcon" size={22} color={COLOR_RED_500} />
      </Button>
      <Button
        testID="editButton"
        size="large"
        disabled={Boolean(shown.signature)}
        style={[styles.edit, !shown.signature && styles.dark]}
        onPress={edit}
      >
        Edit
      </Button>
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  remove: { width: 64, backgroundColor: COLOR_RED_200 },
  edit: { flex: 1 },
  dark: { backgroundColor: COLOR_BLACK_800 },
});
