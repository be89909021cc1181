import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { usePagedList } from '@/core/requests/usePagedList';
import { useAppSelector } from '@/core/store';
import { formatMoment } from '@/core/time/zones';
import { getTrimmedString, nameOf } from '@/core/utils/text';
import { CardField, StatusBadge } from '@/features/maintenance-requests';
import { assigneeOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { getWorkOrders } from '@/features/work-orders/api';
import { useRequestChat } from '../data/useRequestChat';
import type { ChatContact } from '../records';

const ALL = 999;

/** A resident's maintenance requests. A press opens the chat about one. */
export function ChatResidentRequests({ resident }: { resident: ChatContact }) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const clientId = Number(resident.clientId);
  const requests = usePagedList(
    async () => {
      const filter = { buildingId: [buildingId ?? 0], clientId: [clientId], limit: ALL };
      return { items: (await getWorkOrders(filter)).data.maintenanceRequests, isLast: true };
    },
    // Whoever is no resident has none.
    buildingId && clientId ? ['maintenance', 'client', clientId] : null,
  );
  const { openRequestChat, openingId } = useRequestChat({ replaces: true });
  const isOpening = openingId !== null;

  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text size="heading" accessibilityRole="header" style={styles.heading}>
          Requests
        </Text>
        {isOpening && <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />}
      </View>
      <PagedList
        list={requests}
        renderItem={(request) => (
          <RequestRow
            request={request}
            disabled={isOpening}
            onPress={() => openRequestChat(request.id, Number(resident.id))}
          />
        )}
        emptyText="User does not have any maintenance requests"
        style={styles.list}
      />
    </View>
  );
}

type RowProps = { request: MaintenanceRequestRecord; disabled: boolean; onPress: () => void };

function RequestRow({ request, disabled, onPress }: RowProps) {
  const { category, status, createdAt } = request;
  const assignee = assigneeOf(request);
  return (
    <Touchable disabled={disabled} onPress={onPress} style={styles.row}>
      <View style={styles.head}>
        <Text size="large">{getTrimmedString(category, 15)}</Text>
        <StatusBadge status={status} />
      </View>
      <Text size="caption" style={styles.grey}>
        {formatMoment(createdAt, 'MM/dd/yyyy hh:mm a')}
      </Text>
      <CardField label="Assigned to">{assignee ? nameOf(assignee.user) : undefined}</CardField>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1, marginTop: 12, borderTopWidth: 1, borderTopColor: COLOR_GREY_500 },
  heading: { marginVertical: 12, fontWeight: '600' },
  list: { flex: 1 },
  row: { gap: 4, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLOR_GREY_500 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  grey: { color: COLOR_BLACK_500 },
});
