import { EyeIcon } from 'phosphor-react-native/src/icons/Eye';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { useZone } from '@/core/building/state';
import { getAvatarLink } from '@/core/links/fileLinks';
import { formatInZone } from '@/core/time/zones';
import { nameOf } from '@/core/utils/text';
import type { GuestPassVisit } from '../records';

type CellsProps = { resident: ReactNode; visitors: ReactNode; time: ReactNode; end?: ReactNode };

function Cells({ resident, visitors, time, end }: CellsProps) {
  const hasLargeText = useHasLargeText();
  return (
    <View style={styles.row}>
      <View style={[styles.resident, hasLargeText && styles.whole]}>{resident}</View>
      <View style={[styles.visitors, hasLargeText && styles.wide]}>{visitors}</View>
      <View style={[styles.time, hasLargeText && styles.fill]}>{time}</View>
      <View style={styles.end}>{end}</View>
    </View>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text size="caption" style={styles.heading}>
    {children}
  </Text>
);

export const VisitorsHeader = () => (
  <Cells
    resident={<Heading>Resident</Heading>}
    visitors={<Heading>Visitors</Heading>}
    time={<Heading>Time</Heading>}
  />
);

type RowProps = { visit: GuestPassVisit; isOpening: boolean; onOpen: () => void };

/** Who came, with how many others, and when. */
export function VisitorsRow({ visit, isOpening, onOpen }: RowProps) {
  const { client, guestCount, householdMembers, createdAt } = visit;
  const zone = useZone();
  const name = nameOf(client);
  return (
    <Cells
      resident={
        <>
          <Avatar uri={getAvatarLink(client?.avatar || 'avatar.png')} style={styles.picture} />
          <Text size="body" numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </>
      }
      visitors={<Text size="body">{guestCount + (householdMembers?.length ?? 0) + 1}</Text>}
      time={<Text size="caption">{formatInZone(createdAt ?? '', 'dd/MM/yyyy hh:mma', zone)}</Text>}
      end={
        <Touchable accessibilityLabel={`Details of ${name}`} onPress={onOpen} style={styles.eye}>
          {isOpening ? (
            <ActivityIndicator color={COLOR_PRIMARY} />
          ) : (
            <EyeIcon size={22} color={COLOR_PRIMARY} />
          )}
        </Touchable>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: {
    ...ROW_LINE,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingVertical: SPACE.small,
  },
  resident: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.small,
  },
  // The name has a line for itself.
  whole: { flexBasis: '100%' },
  visitors: { width: 52, alignItems: 'center' },
  wide: { width: 104, alignItems: 'flex-start' },
  time: { width: 68 },
  fill: { flex: 1 },
  end: { width: 44 },
  heading: { color: COLOR_BLACK_500 },
  picture: { width: 45, height: 45, borderRadius: 22.5 },
  name: { flex: 1, minWidth: 0 },
  eye: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
