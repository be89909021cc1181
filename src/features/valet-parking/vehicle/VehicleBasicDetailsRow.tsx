import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_100, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';

type Props = {
  color?: string | null;
  make?: string | null;
  model?: string | null;
  licenseNumber?: string;
  /** It stands in a row that leads to the car. */
  showDetails?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** How wide it is between two facts. */
const BAR = 1;

/** A car in one line: what is known of it, with a bar in between. */
export function VehicleBasicDetailsRow(props: Props) {
  const { color, make, model, licenseNumber, showDetails = false, style } = props;
  const facts = [color, make, model, licenseNumber].filter(Boolean);
  return (
    <View style={[styles.row, style]}>
      <View style={styles.window}>
        <View style={styles.facts}>
          {facts.map((fact, index) => (
            <Text key={index} size="caption" style={styles.fact}>
              {fact}
            </Text>
          ))}
        </View>
      </View>
      {showDetails && (
        <View style={styles.details}>
          <Text size="caption" style={styles.link}>
            Details
          </Text>
          <ArrowRightIcon size={14} color={COLOR_PRIMARY} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  // Each fact has its bar before it. Those that begin a line lie outside, so they don't show.
  window: { flex: 1, overflow: 'hidden' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -BAR - SPACE.small },
  fact: {
    paddingHorizontal: SPACE.small,
    borderLeftWidth: BAR,
    borderLeftColor: COLOR_BLACK_100,
  },
  details: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
  link: { color: COLOR_PRIMARY },
});
