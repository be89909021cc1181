import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { Label } from './labels';

type Props = {
  title: string;
  label?: Label;
  /** Below, at either end. */
  kind: string;
  time: string;
  onPress?: () => void;
};

/** Something that happened at a door. */
export function HistoryRow({ title, label, kind, time, onPress }: Props) {
  const content = (
    <>
      <View style={styles.line}>
        <Text size="large" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {label && (
          <Badge
            style={[styles.label, { backgroundColor: label.fill }]}
            textStyle={{ color: label.color }}
          >
            {label.text}
          </Badge>
        )}
      </View>
      <View style={styles.line}>
        <Text style={styles.grey}>{kind}</Text>
        <Text style={styles.grey}>{time}</Text>
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable style={styles.row} onPress={onPress}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: SPACE.small,
    marginBottom: SPACE.medium,
    padding: SPACE.large,
    ...BORDER,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.medium,
  },
  title: { flex: 1, minHeight: 24, fontWeight: '600' },
  label: { paddingHorizontal: SPACE.small },
  grey: { color: COLOR_BLACK_500 },
});
