import { useNavigation } from '@react-navigation/native';
import { Text } from '@/components/Text';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { formatVisit } from '@/features/maintenance-requests/data/dates';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestScheduleDate({ isEnabled, maintenanceRequest }: TaskProps) {
  const navigation = useNavigation<ScreenNavigation>();
  const { id, scheduledDate } = maintenanceRequest;

  return (
    <TaskRow
      title="2. Scheduled date"
      isEnabled={isEnabled}
      hint={!scheduledDate && 'Choose date and time'}
      value={<Text size="large">{formatVisit(scheduledDate) || '-'}</Text>}
      action={scheduledDate ? 'Reschedule' : 'Schedule'}
      onPress={() =>
        navigation.navigate(SCREEN_NAMES.APP_SCHEDULE_DATE_TIME_FORM, { maintenanceId: id })
      }
    />
  );
}
