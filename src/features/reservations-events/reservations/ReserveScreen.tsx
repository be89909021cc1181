import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_500,
  COLOR_BLACK_700,
  COLOR_GREY_800,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { getPricing, getRules } from '../data/amenityTexts';
import type { AmenityRecord } from '../records';
import { ReservationDetails } from './ReservationDetails';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    Reserve: { amenity: AmenityRecord };
  }
}

/** What to know about an amenity before it is booked. */
export function ReserveScreen({ navigation, route }: ScreenProps<'Reserve'>) {
  const { amenity } = route.params;
  const hasLargeText = useHasLargeText();
  const file = [styles.file, hasLargeText && styles.whole];
  const openFile = (name: string | null | undefined) => {
    const uri = getBuildingFileLink(name);
    if (uri) navigation.navigate(SCREEN_NAMES.APP_FILE_VIEWER, { uri });
  };

  return (
    <ReservationDetails
      title={amenity.name}
      image={getBuildingFileLink(amenity.image)}
      buttonText="Reserve Now"
      buttonContainerStyle={styles.reserve}
      onButtonPress={() => navigation.navigate(SCREEN_NAMES.APP_RESERVATION_CALENDAR, { amenity })}
    >
      <Text accessibilityRole="header" size="title" style={styles.heading}>
        Overview
      </Text>
      <Text size="large" style={styles.text}>
        {amenity.description}
      </Text>
      <View style={[styles.files, hasLargeText && styles.stacked]}>
        <Button
          disabled={!amenity.agreement}
          style={[file, !amenity.agreement && styles.disabled]}
          placeholderStyle={[styles.fileName, !amenity.agreement && styles.disabledName]}
          onPress={() => openFile(amenity.agreement)}
        >
          Agreement
        </Button>
        {amenity.regulation ? (
          <Button
            testID="overview"
            style={file}
            placeholderStyle={styles.fileName}
            onPress={() => openFile(amenity.regulation)}
          >
            Overview
          </Button>
        ) : null}
      </View>
      <Lines title="Booking Details" lines={getRules(amenity)} />
      <Lines title="Pricing" lines={getPricing(amenity)} />
    </ReservationDetails>
  );
}

const Lines = ({ title, lines }: { title: string; lines: string[] }) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" size="heading" style={styles.subheading}>
      {title}
    </Text>
    {lines.map((line) => (
      <Text key={line} size="large" style={styles.text}>
        {line}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  heading: { marginBottom: SPACE.small, fontWeight: '600' },
  text: { color: COLOR_BLACK_500 },
  files: { flexDirection: 'row', gap: '2%', marginTop: SPACE.medium, marginBottom: 25 },
  stacked: { flexDirection: 'column', gap: SPACE.small },
  whole: { width: '100%' },
  file: {
    width: '49%',
    minHeight: 44,
    paddingHorizontal: SPACE.tiny,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_800,
  },
  fileName: { fontSize: 13, color: COLOR_BLACK_700 },
  disabled: { backgroundColor: COLOR_BLACK_100 },
  disabledName: { color: COLOR_BASE_WHITE },
  section: { gap: SPACE.tiny, marginBottom: SPACE.large },
  subheading: { fontWeight: '500' },
  reserve: { backgroundColor: COLOR_BLACK_700 },
});
