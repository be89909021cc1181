import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterChips } from '@/components/lists/FilterChips';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { usePagedList } from '@/core/requests/usePagedList';
import { formatMoment } from '@/core/time/zones';
import { getRecentCalls } from '../api';
import { CallStatusIcon } from '../CallStatusIcon';
import type { RecentCallRecord } from '../records';
import { PAGE_SIZE, PeopleToCall } from './PeopleToCall';

/** The chips, with the status that the server knows. */
const CHIPS: [string | undefined, string][] = [
  [undefined, 'All'],
  ['Unanswered Inbound', 'Missed Calls'],
  ['Voicemail', 'Voicemail'],
];

const idOf = ({ createdAt, clientId, clientPhone }: RecentCallRecord) =>
  [createdAt, clientId, clientPhone].join();

function toPerson(call: RecentCallRecord) {
  const { createdAt, clientId, clientPhone, clientName, clientAvatar, clientApartment } = call;
  const isKnown = clientId && clientPhone && clientName;
  return {
    key: idOf(call),
    name: clientName || 'Unknown user',
    details: clientPhone && clientApartment ? `${clientPhone} | #${clientApartment}` : undefined,
    avatar: clientAvatar,
    clientData: isKnown
      ? {
          clientId,
          clientName,
          clientAvatar: clientAvatar ?? undefined,
          clientPhone: String(clientPhone),
        }
      : undefined,
    icon: (
      <View style={styles.icon}>
        <CallStatusIcon status={call.displayStatus} size={22} />
      </View>
    ),
    end: (
      <View style={styles.end}>
        <Text size="caption" style={styles.time}>
          {formatMoment(createdAt, 'MM/dd/yyyy')}
        </Text>
        <Text size="caption" style={styles.time}>
          {formatMoment(createdAt, 'h:mmaa')}
        </Text>
      </View>
    ),
  };
}

/** The calls over the building's maintenance line. */
export function RecentCalls() {
  const [status, setStatus] = useState<string>();
  useLooksByItself('calls', 1);
  const calls = usePagedList(
    async (page) => {
      const { data: items } = await getRecentCalls(page * PAGE_SIZE, PAGE_SIZE, status);
      return { items, isLast: items.length < PAGE_SIZE };
    },
    ['calls', status],
    { idOf },
  );
  return (
    <View style={styles.page}>
      <View style={styles.chips}>
        <FilterChips
          isInverted
          chips={CHIPS}
          chosen={status}
          onChoose={(wanted) => (wanted === status ? calls.refresh() : setStatus(wanted))}
        />
      </View>
      <PeopleToCall list={calls} toPerson={toPerson} emptyText="No calls found" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  chips: { padding: SPACE.medium, backgroundColor: COLOR_PRIMARY },
  icon: { width: 22 },
  end: { marginLeft: 'auto' },
  time: { textAlign: 'right', color: COLOR_BLACK_500 },
});
