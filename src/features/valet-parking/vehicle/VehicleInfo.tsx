import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/Text';
import { BORDER, COLOR_BLACK_500, RADIUS, SPACE } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { getVehicleImageLink } from '@/core/links/fileLinks';
import type { ValetVehicle } from '../records';
import { PaidChip, StatusChip } from './Chip';
import { VehicleBasicDetailsRow } from './VehicleBasicDetailsRow';

type Props = {
  vehicle: ValetVehicle;
  shouldHidePaidLabel: boolean;
  style?: StyleProp<ViewStyle>;
};

/** About the width of one in the plate. */
const LETTER = 12;

/** Which car it is, and how far it has come. */
export function VehicleInfo({ vehicle, shouldHidePaidLabel, style }: Props) {
  const { photo, licensePlate, color, make, model, status, paid } = vehicle;
  const plateWidth = (licensePlate ?? '').length * LETTER * useWindowDimensions().fontScale;
  return (
    <View style={[styles.card, style]}>
      {photo ? (
        <UriImage
          uri={getVehicleImageLink(photo)}
          accessible
          accessibilityRole="image"
          accessibilityLabel="The vehicle"
          style={styles.photo}
        />
      ) : (
        <View style={[styles.photo, styles.noPhoto]}>
          <Text size="caption" maxFontSizeMultiplier={1.3} style={styles.noPhotoText}>
            NO PHOTO
          </Text>
        </View>
      )}
      <View style={[styles.facts, { flexBasis: plateWidth }]}>
        <Text style={styles.plate}>{licensePlate}</Text>
        <VehicleBasicDetailsRow {...{ color, make, model }} />
      </View>
      <View style={styles.chips}>
        <StatusChip vehicle={vehicle} timed={['in-progress']} />
        {!shouldHidePaidLabel && status !== 'checked-out' && <PaidChip isPaid={paid} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On small phones the chips go below the plate.
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.medium },
  photo: { width: 60, height: 60, borderRadius: RADIUS.medium },
  noPhoto: { ...BORDER, alignItems: 'center', justifyContent: 'center' },
  noPhotoText: { color: COLOR_BLACK_500, textAlign: 'center' },
  facts: { flexGrow: 1, flexShrink: 1, gap: SPACE.tiny },
  plate: { fontSize: 20, lineHeight: 26, fontWeight: 'bold' },
  chips: { marginLeft: 'auto', maxWidth: '100%', alignItems: 'flex-end', gap: SPACE.tiny },
});
