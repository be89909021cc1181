import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/forms/CheckBox';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { PackageBadgeRow } from './PackageBadgeRow';
import { PackageThumbnail } from './PackageThumbnail';
import type { PackageRecord } from './records';

type Props = {
  packageData: PackageRecord;
  title: string;
  text: string;
  /** Beside the title. */
  children?: ReactNode;
  isTicked: boolean;
  isDisabled?: boolean;
  onOpen: () => void;
  onToggle: () => void;
};

/** So many digits tell two packages apart. */
const END = 6;

/** A package in the lists of the staff: to open, or to tick for what is done with several. */
export const StaffPackageRow = ({
  packageData,
  title,
  text,
  children,
  isTicked,
  isDisabled = false,
  onOpen,
  onToggle,
}: Props) => (
  <View style={[styles.row, isDisabled && styles.dimmed]}>
    <Touchable disabled={isDisabled} onPress={onOpen} style={styles.card}>
      <View style={styles.line}>
        <PackageThumbnail image={packageData.image} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {/* Too long a number is cut in its middle: staff compare the end. */}
          <View style={styles.number}>
            <Text size="caption" numberOfLines={1} style={[styles.text, styles.start]}>
              {text.slice(0, -END)}
            </Text>
            <Text size="caption" style={styles.text}>
              {text.slice(-END)}
            </Text>
          </View>
        </View>
        {children}
      </View>
      <PackageBadgeRow packageData={packageData} />
    </Touchable>
    <CheckBox
      size="large"
      accessibilityLabel={`Package #${packageData.id}`}
      checked={isTicked}
      disabled={isDisabled}
      onPress={onToggle}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 80,
    paddingRight: 16,
    borderTopWidth: 1,
    borderColor: COLOR_GREY_500,
    backgroundColor: COLOR_BASE_WHITE,
  },
  dimmed: { opacity: 0.5 },
  card: { flex: 1, gap: 8, paddingVertical: 12, paddingLeft: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  texts: { flex: 1, minWidth: 80 },
  title: { fontWeight: 'bold' },
  text: { color: COLOR_BLACK_500 },
  number: { flexDirection: 'row' },
  start: { flexShrink: 1 },
});
