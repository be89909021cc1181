import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import type { ScreenNavigation } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getTrimmedString } from '@/core/utils/text';
import { CardField, RequestCardFrame } from '@/features/maintenance-requests';
import { getPriorityText, isClosed } from '@/features/maintenance-requests/data/constants';
import { getRequestObject, residentOf } from '@/features/maintenance-requests/data/references';
import { useNamedRequest } from '@/features/maintenance-requests/data/useNamedRequest';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { useHasChat } from '../useHasChat';
import { AssigneeField } from './AssigneeField';
import { ResidentActions } from './ResidentActions';
import { WorkOrderTitle } from './WorkOrderTitle';

type Props = {
  /** With the colour of its building. */
  maintenanceRequest: MaintenanceRequestRecord & { color?: string };
  onPress: () => void;
  isLast?: boolean;
  navigate: ScreenNavigation['navigate'];
  onCreateOrJoinChat: (maintenanceRequest: MaintenanceRequestRecord) => void;
  /** The work order whose chat is being opened. */
  maintenanceRequestInteractionLoading?: number | null;
  hasManyBuildings?: boolean;
};

/** A work order in the lists of the staff. */
export function StaffMaintenanceRequestCard({
  maintenanceRequest,
  onPress,
  isLast = false,
  navigate,
  onCreateOrJoinChat,
  maintenanceRequestInteractionLoading,
  hasManyBuildings = false,
}: Props) {
  const { id, buildingId, color, emergency, priority, status } = maintenanceRequest;
  const { shortDescription, description } = maintenanceRequest;
  const named = useNamedRequest(maintenanceRequest);
  const role = useAppSelector(selectUserRole);
  const mayChat = useHasChat(maintenanceRequest) && role !== 'PropertyManager';
  const whole = useHasLargeText() && styles.whole;
  const isOpeningChat = maintenanceRequestInteractionLoading === id;
  const resident = residentOf(maintenanceRequest);
  const requestObject = getRequestObject(maintenanceRequest);

  return (
    <RequestCardFrame
      testID="StaffMaintenanceRequestCard"
      onPress={onPress}
      disabled={isOpeningChat}
      style={isLast && styles.lastCard}
    >
      {hasManyBuildings && buildingId && typeof buildingId === 'object' && (
        <View style={[styles.band, { backgroundColor: color }]}>
          <Text style={styles.bandText}>{buildingId.name}</Text>
        </View>
      )}
      <View style={[styles.row, styles.head]}>
        <WorkOrderTitle maintenanceRequest={named} isEmergency={emergency && !isClosed(status)} />
        <Touchable disabled={isOpeningChat} onPress={onPress} style={styles.details}>
          <Text>Details</Text>
          <CaretRightIcon size={16} color={COLOR_BLACK_800} />
        </Touchable>
      </View>
      <View style={styles.body}>
        <View style={[styles.row, styles.facts]}>
          {requestObject ? (
            <CardField label="Request Object:" style={[styles.first, whole]}>
              <Text size="body">{requestObject}</Text>
              {resident && (
                <Text size="body">
                  {resident.yardiPropertyId ? `<${resident.yardiPropertyId}> ` : ''}
                  {resident.apartment ? `#${resident.apartment}` : ''}
                </Text>
              )}
            </CardField>
          ) : null}
          <AssigneeField maintenanceRequest={maintenanceRequest} />
          <CardField label="Category:" style={[styles.last, whole]}>
            {getTrimmedString(named.category, 15)}
          </CardField>
        </View>
        <View style={[styles.row, styles.facts]}>
          <CardField label="Short description" style={[styles.wide, whole]}>
            {shortDescription || getTrimmedString(description, 60)}
          </CardField>
          <CardField label="Priority" style={[styles.last, whole]}>
            {getPriorityText(priority)}
          </CardField>
        </View>
      </View>
      {resident && (
        <View style={styles.actions}>
          <ResidentActions
            resident={resident}
            isOpeningChat={isOpeningChat}
            onChat={mayChat ? () => onCreateOrJoinChat(maintenanceRequest) : undefined}
            onNotes={() => navigate('MAINTENANCE_REQUEST_NOTES', { maintenanceId: id })}
          />
        </View>
      )}
    </RequestCardFrame>
  );
}

const styles = StyleSheet.create({
  // The button above the list must not cover it.
  lastCard: { marginBottom: 80 },
  band: { paddingVertical: SPACE.tiny, paddingHorizontal: SPACE.medium },
  bandText: { color: COLOR_BASE_WHITE, fontWeight: '500', textAlign: 'center' },
  row: { flexDirection: 'row', gap: SPACE.small },
  facts: { flexWrap: 'wrap' },
  whole: { flexBasis: '100%' },
  first: { flex: 1.25 },
  wide: { flex: 1 },
  // The ends of both rows stand below one another.
  last: { width: '25%', minWidth: 80 },
  head: {
    marginHorizontal: SPACE.medium,
    paddingVertical: SPACE.small,
    alignItems: 'center',
    ...ROW_LINE,
  },
  details: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: SPACE.tiny },
  body: { gap: SPACE.medium, padding: SPACE.medium },
  actions: { paddingHorizontal: SPACE.small, paddingBottom: SPACE.tiny },
});
