import { useNavigation } from '@react-navigation/native';
import { NoteIcon } from 'phosphor-react-native/src/icons/Note';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import type { WorkOrderProps } from '../records';
import { CancelMaintenanceRequestModal } from './CancelMaintenanceRequestModal';

export function MaintenanceRequestStaffFooter(workOrder: WorkOrderProps) {
  const { id, status } = workOrder.maintenanceRequest;
  const navigation = useNavigation<ScreenNavigation>();
  const [isCanceling, setIsCanceling] = useState(false);

  return (
    <View style={styles.row}>
      <Button
        testID="CancelRequestButton"
        bordered
        size="medium"
        disabled={isClosed(status)}
        style={styles.button}
        placeholderStyle={styles.label}
        onPress={() => setIsCanceling(true)}
      >
        Cancel Request
      </Button>
      <Button
        testID="OpenNotesButton"
        size="medium"
        style={[styles.button, styles.notes]}
        placeholderStyle={[styles.label, styles.notesLabel]}
        onPress={() =>
          navigation.navigate(SCREEN_NAMES.MAINTENANCE_REQUEST_NOTES, { maintenanceId: id })
        }
      >
        <NoteIcon size={20} color={COLOR_BASE_WHITE} />
        Notes
      </Button>
      <CancelMaintenanceRequestModal
        {...workOrder}
        isVisible={isCanceling}
        setIsVisible={setIsCanceling}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.medium, marginTop: SPACE.small },
  button: { flex: 1, gap: SPACE.small, borderColor: COLOR_BLACK_800 },
  label: { fontSize: 14, color: COLOR_BLACK_800 },
  notes: { backgroundColor: COLOR_BLACK_800 },
  notesLabel: { color: COLOR_BASE_WHITE },
});
