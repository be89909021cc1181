import { StyleSheet, View } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_GREY_300, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { getAvatarLink } from '@/core/links/fileLinks';
import { packagesCarrierItems } from '../data/carriers';

type Props = { value: string; onChange: (carrier: string) => void };

/** The carriers by their pictures. */
export const CarrierChoice = ({ value, onChange }: Props) => (
  <View
    testID="selectCarrierContainer"
    role="radiogroup"
    aria-label="Carrier"
    style={styles.carriers}
  >
    {packagesCarrierItems.map((carrier) => (
      <Touchable
        key={carrier.value}
        testID={`${carrier.value}CarrierOption`}
        accessibilityRole="radio"
        accessibilityLabel={carrier.label}
        aria-checked={carrier.value === value}
        onPress={() => onChange(carrier.value)}
        style={[styles.carrier, carrier.value === value && styles.chosen]}
      >
        <UriImage
          uri={getAvatarLink(`${carrier.value}.png`)}
          resizeMode="contain"
          style={styles.picture}
        />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // Three in a row.
  carriers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  carrier: {
    flexGrow: 1,
    width: '30%',
    minHeight: 56,
    padding: 6,
    borderWidth: 2,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  chosen: { borderColor: COLOR_PRIMARY },
  picture: { flex: 1 },
});
