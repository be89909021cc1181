import { useNavigation } from '@react-navigation/native';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { SealWarningIcon } from 'phosphor-react-native/src/icons/SealWarning';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_RED_100,
  COLOR_RED_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { getTimeframeLabel, isClosed } from '@/features/maintenance-requests/data/constants';
import { assigneeOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { WorkOrderProps } from '../records';
import { deescalateMaintenanceRequest } from '../state/workOrders';
import { MaintenanceRequestResident } from './MaintenanceRequestResident';
import { MaintenanceRequestStaffFooter } from './MaintenanceRequestStaffFooter';
import { MaintenanceRequestStatus } from './MaintenanceRequestStatus';
import { StaffMaintenanceRequestTasks } from './tasks/StaffMaintenanceRequestTasks';

type Props = WorkOrderProps & {
  onCreateOrJoinChat: (maintenanceRequest: MaintenanceRequestRecord) => void;
  isOpeningChat: boolean;
};

export function StaffMaintenanceRequestForm({
  onCreateOrJoinChat,
  isOpeningChat,
  ...workOrder
}: Props) {
  const { maintenanceRequest } = workOrder;
  const { id, status, emergency, clientTimeframePreference } = maintenanceRequest;
  const isEmergency = emergency && !isClosed(status);
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();

  const setAsNonEmergency = () =>
    navigation.navigate(SCREEN_NAMES.APP_DEESCALATION_MODAL, {
      async deescalationCallBack() {
        await dispatch(deescalateMaintenanceRequest(id));
        showMessage({ type: 'success', message: 'Work request set as non-emergency' });
      },
    });

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <MaintenanceRequestStatus {...workOrder} />
        <MaintenanceRequestResident
          maintenanceRequest={maintenanceRequest}
          onChat={() => onCreateOrJoinChat(maintenanceRequest)}
          isOpeningChat={isOpeningChat}
        />
        {clientTimeframePreference ? (
          <View>
            <Text style={styles.label}>Preferred Entry Timeframe</Text>
            <Text size="large">{getTimeframeLabel(clientTimeframePreference)}</Text>
          </View>
        ) : null}
        <Touchable
          onPress={() => navigation.navigate(SCREEN_NAMES.REQUEST_DETAILS, { maintenanceId: id })}
          style={styles.details}
        >
          <Text size="large" style={styles.heading}>
            Request Details
          </Text>
          <Text>View all</Text>
          <CaretRightIcon size={16} color={COLOR_BLACK_800} />
        </Touchable>
        <Text size="large" accessibilityRole="header" style={styles.heading}>
          Tasks
        </Text>
        <StaffMaintenanceRequestTasks {...workOrder} />
        <MaintenanceRequestStaffFooter {...workOrder} />
        {isEmergency && !assigneeOf(maintenanceRequest) && (
          <View style={styles.banner}>
            <SealWarningIcon size={24} color={COLOR_RED_500} />
            <Text style={styles.warning}>
              This maintenance request has been escalated to you. Please assign or cancel the
              request to stop the escalation process.
            </Text>
          </View>
        )}
      </ScrollView>
      {isEmergency && (
        <ScrollViewFooter>
          <Button size="large" onPress={setAsNonEmergency}>
            Set as Non-Emergency
          </Button>
        </ScrollViewFooter>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { gap: SPACE.large, padding: SPACE.large },
  label: { color: COLOR_BLACK_500 },
  details: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny, minHeight: 44 },
  heading: { flexGrow: 1, fontWeight: '600' },
  banner: {
    flexDirection: 'row',
    gap: SPACE.medium,
    padding: SPACE.medium,
    borderWidth: 1,
    borderColor: COLOR_RED_500,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_RED_100,
  },
  warning: { flex: 1, color: COLOR_RED_500 },
});
