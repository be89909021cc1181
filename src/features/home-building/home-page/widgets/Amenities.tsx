import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { AmenityRecord } from '@/features/reservations-events/records';
import type { HomePageWidgetEntry } from '../../records';
import { byPosition } from '../byPosition';
import { CardRow, PictureCard } from '../cards';

export const Amenities = ({ data }: { data: HomePageWidgetEntry<AmenityRecord>[] }) => (
  <CardRow>
    {byPosition(data).map((amenity) => (
      <PictureCard
        key={amenity.id}
        uri={getBuildingFileLink(amenity.image)}
        onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_RESERVE, { amenity })}
      >
        <View style={styles.texts}>
          <Text numberOfLines={3} style={styles.name}>
            {amenity.name}
          </Text>
          {!amenity.multiDayBooking && amenity.maxTime ? (
            <Text style={styles.time}>Max time - {amenity.maxTime}min</Text>
          ) : null}
        </View>
      </PictureCard>
    ))}
  </CardRow>
);

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'flex-end', padding: 10, gap: 2 },
  name: { color: COLOR_BASE_WHITE, fontWeight: '500' },
  time: { color: COLOR_BASE_WHITE, fontSize: 12, fontWeight: '300' },
});
