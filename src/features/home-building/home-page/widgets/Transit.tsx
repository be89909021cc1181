import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, RADIUS } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { outdated } from '@/core/requests/answers';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { serverNow, useNow } from '@/core/time/clock';
import { timeOf } from '@/core/time/zones';
import { getTrimmedString } from '@/core/utils/text';
import { appState } from '@/platform/appState';
import { getTransitData } from '../../api';
import type { TransitBoard, TransitData } from '../../records';
import { selectTransitData, setTransitData } from '../../state/transit';
import { CardRow, NOT_THERE_YET, RowNote } from '../cards';

const MINUTE = 60_000;

/** Whether each stop that is served has a departure to come. */
function liesAhead(data: TransitData | null, now: number) {
  const served = data?.boards?.filter(({ departures }) => departures.length > 0) ?? [];
  const isAhead = ({ departures }: TransitBoard) =>
    departures.some(({ time }) => timeOf(time) > now);
  return served.length > 0 && served.every(isAhead);
}

/** The next departures at the stops nearby. */
export function Transit() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const dispatch = useAppDispatch();
  const data = useAppSelector(selectTransitData);
  const now = useNow();
  const { error, isLoading } = useRequest(
    async () => void dispatch(setTransitData(await getTransitData(Number(buildingId)))),
    buildingId && ['transit', buildingId],
    { isDue: () => !liesAhead(data, serverNow()) },
  );
  // The page may lie open for longer than the board reaches, also until the first train of the morning.
  // A return to it asks at once.
  const isOver = data !== null && !liesAhead(data, now);
  useEffect(() => {
    if (!isOver) return;
    const look = () => appState.current() === 'active' && outdated('transit');
    const next = setTimeout(look, MINUTE);
    const later = setInterval(look, 10 * MINUTE);
    return () => {
      clearTimeout(next);
      clearInterval(later);
    };
  }, [isOver]);

  if (!data) {
    return isLoading ? (
      <Loading isSmall style={styles.loading} />
    ) : (
      <RowNote>{error ? NOT_THERE_YET : 'No data available'}</RowNote>
    );
  }
  return (
    <CardRow>
      {data.boards?.map((board) => (
        <Board key={board.place.id} board={board} now={now} />
      ))}
    </CardRow>
  );
}

const Board = ({ board, now }: { board: TransitBoard; now: number }) => (
  <View style={styles.board}>
    <View style={styles.line}>
      <Text style={styles.stop}>{getTrimmedString(board.place.name)}</Text>
      <Text style={styles.small}>Arrives (min)</Text>
    </View>
    <View style={styles.rule} />
    {board.departures.map(({ time, transport }, index) => (
      <View key={index} style={styles.departure}>
        <Text style={styles.badge}>{transport.name}</Text>
        <Text style={styles.route}>{getTrimmedString(transport.longName)}</Text>
        <Text style={styles.minutes}>{Math.trunc((timeOf(time) - now) / MINUTE)}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // As high as a stop with four departures, so that what stands below stays in its place.
  loading: { height: 227 },
  board: {
    width: 250,
    padding: 10,
    borderWidth: 1,
    borderColor: '#EBEBEB',
    borderRadius: RADIUS.small,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  stop: { flexShrink: 1, fontSize: 13, fontWeight: '600' },
  small: { fontSize: 11 },
  rule: { height: 1, marginVertical: 10, backgroundColor: '#EBEBEB' },
  departure: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 6 },
  badge: {
    minWidth: 36,
    padding: 10,
    borderRadius: 18,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: COLOR_BASE_WHITE,
    backgroundColor: COLOR_BASE_BLACK,
  },
  route: { flex: 1 },
  minutes: { marginRight: 10, fontWeight: '600' },
});
