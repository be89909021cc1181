import { format } from 'date-fns/format';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterChips } from '@/components/lists/FilterChips';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY } from '@/components/theme/tokens';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { mergeById, usePagedList } from '@/core/requests/usePagedList';
import { useLatest } from '@/core/requests/useRequest';
import { getRecentCalls } from '../api';
import { CallStatusIcon } from '../CallStatusIcon';
import type { RecentCallRecord } from '../records';
import { PAGE_SIZE, PeopleToCall } from './PeopleToCall';

/** The chips, with the status that the server knows. */
const CHIPS: [Choice['status'], string][] = [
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
      <View>
        <Text size="caption" style={styles.time}>
          {format(createdAt, 'MM/dd/yyyy')}
        </Text>
        <Text size="caption" style={styles.time}>
          {format(createdAt, 'h:mmaa')}
        </Text>
      </View>
    ),
  };
}

/** The calls over the building's maintenance line. */
export function RecentCalls() {
  const [{ status, taps }, setChoice] = useState<Choice>({ status: undefined, taps: 0 });
  return (
    <View style={styles.page}>
      <View style={styles.chips}>
        <FilterChips
          isInverted
          chips={CHIPS}
          chosen={status}
          onChoose={(wanted) => setChoice({ status: wanted, taps: taps + 1 })}
        />
      </View>
      {/* Each tap loads afresh, also that on the chosen chip. */}
      <Calls key={taps} status={status} />
    </View>
  );
}

type Choice = { status: string | undefined; taps: number };

function Calls({ status }: Pick<Choice, 'status'>) {
  const load = async (skip: number) => (await getRecentCalls(skip, PAGE_SIZE, status)).data;
  const calls = usePagedList(
    async (page) => {
      const items = await load(page * PAGE_SIZE);
      return { items, isLast: items.length < PAGE_SIZE };
    },
    status,
    { idOf },
  );
  const run = useLatest();
  // The call from which somebody comes back belongs here, too.
  useOnReturn(() =>
    run(
      () => load(0),
      (newest) => calls.change((known) => mergeById(newest, known, idOf)),
    ),
  );
  return <PeopleToCall list={calls} toPerson={toPerson} emptyText="No calls found" />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  chips: { padding: 12, backgroundColor: COLOR_PRIMARY },
  icon: { width: 22 },
  time: { textAlign: 'right', color: COLOR_BLACK_500 },
});
