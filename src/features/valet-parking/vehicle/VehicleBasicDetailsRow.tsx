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

/** A car in one line: what is known of it, with a bar in between. */
export function VehicleBasicDetailsRow(props: Props) {
  const { color, make, model, licenseNumber, showDetails = false, style } = props;
  const facts = [color, make, model, licenseNumber].filter(Boolean);
  return (
    <View style={[styles.row, style]}>
      <View style={styles.facts}>
        {facts.map((fact, index) => (
          <View key={index} style={styles.fact}>
            <Text size="caption" style={styles.text}>
              {fact}
            </Text>
            {index < facts.length - 1 && <View style={styles.divider} />}
          </View>
        ))}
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
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.small },
  // The bar stays with what it follows.
  fact: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  text: { flexShrink: 1 },
  divider: { width: 1, height: 12, backgroundColor: COLOR_BLACK_100 },
  details: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
  link: { color: COLOR_PRIMARY },
});
