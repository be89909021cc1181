import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_500,
  RADIUS,
} from '@/components/theme/tokens';
import { dayMinutesToHoursMinutes } from '@/core/utils/time';
import { getProperName, numberOf } from '../data/packageTexts';
import type { PackageRecord } from '../records';
import { StaffPackageRow } from '../StaffPackageRow';
import type { DeliveryGroup } from './groupDeliveriesByHours';

type Props = {
  header?: ReactElement;
  groups: DeliveryGroup[];
  selected: PackageRecord[];
  canSelect: (one: PackageRecord) => boolean;
  onToggle: (one: PackageRecord) => void;
  onOpen: (one: PackageRecord) => void;
};

/** A frame for each slot, drawn row by row: a large building has hundreds of deliveries a day. */
export const DeliveryList = ({ header, groups, selected, canSelect, onToggle, onOpen }: Props) => (
  <LongList
    data={groups.flatMap(({ start, end, packages }) =>
      packages.map((one, index) => ({
        one,
        hours: index === 0 && [start, end].map(dayMinutesToHoursMinutes).join(' - '),
        isLast: index === packages.length - 1,
      })),
    )}
    keyExtractor={({ one }) => String(one.id)}
    renderItem={({ item: { one, hours, isLast } }) => (
      <View style={[styles.frame, hours && styles.top, isLast && styles.bottom]}>
        {hours && (
          <Text size="large" accessibilityRole="header" style={styles.hours}>
            {hours}
          </Text>
        )}
        <StaffPackageRow
          packageData={one}
          title={[one.residentUnit && `#${one.residentUnit}`, one.residentName]
            .filter(Boolean)
            .join(' ')}
          text={`${getProperName(one.carrier)} ${numberOf(one)}`}
          isTicked={selected.includes(one)}
          isDisabled={!canSelect(one)}
          onOpen={() => onOpen(one)}
          onToggle={() => onToggle(one)}
        />
      </View>
    )}
    ListHeaderComponent={header && <View style={styles.header}>{header}</View>}
    ListEmptyComponent={<Text style={styles.empty}>No packages to display</Text>}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: 16 },
  header: { marginBottom: 16 },
  empty: { marginTop: 40, color: COLOR_BLACK_500, textAlign: 'center' },
  frame: {
    overflow: 'hidden',
    borderColor: COLOR_GREY_500,
    borderLeftWidth: 1,
    borderRightWidth: 1,
    backgroundColor: COLOR_BASE_WHITE,
  },
  top: {
    borderTopWidth: 1,
    borderTopLeftRadius: RADIUS.medium,
    borderTopRightRadius: RADIUS.medium,
  },
  bottom: {
    marginBottom: 16,
    borderBottomWidth: 1,
    borderBottomLeftRadius: RADIUS.medium,
    borderBottomRightRadius: RADIUS.medium,
  },
  hours: { padding: 12, fontWeight: 'bold' },
});
