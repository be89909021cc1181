import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';

type Props = { quantity: number; duration: string };

/** How many appointments a package holds, and how long they are. */
export const SkuFacts = ({ quantity, duration }: Props) => (
  <View style={styles.facts}>
    <View style={styles.fact}>
      <InfoIcon size={18} color={COLOR_BLACK_500} />
      <Text>{`${quantity} appointments`}</Text>
    </View>
    <View style={styles.fact}>
      <ClockIcon size={18} color={COLOR_BLACK_500} />
      <Text>{duration}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: 6 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
