import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_GREY_400, COLOR_PRIMARY, RADIUS, SPACE } from '@/components/theme/tokens';

type Props = {
  /** In per cent. */
  value: number;
};

export const Progress = ({ value }: Props) => (
  <View style={styles.progress}>
    <View style={styles.texts}>
      <Text size="large" style={styles.label}>
        Inspection Progress
      </Text>
      <Text size="large">{`${Math.round(value)}% completed`}</Text>
    </View>
    <View style={styles.track}>
      <View style={[styles.bar, { width: `${value}%` }]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  progress: { gap: SPACE.small },
  texts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: SPACE.small,
  },
  label: { fontWeight: '600' },
  track: {
    height: 10,
    borderRadius: RADIUS.round,
    overflow: 'hidden',
    backgroundColor: COLOR_GREY_400,
  },
  bar: { height: '100%', borderRadius: RADIUS.round, backgroundColor: COLOR_PRIMARY },
});
