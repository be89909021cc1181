import { useNavigation } from '@react-navigation/native';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useGuests } from '@/features/guest-access/data/useGuests';
import { SmallButton } from '../vehicle/SmallButton';
import { GuestInfoMissingModal } from './GuestInfoMissingModal';
import { ParkingGuestCard } from './ParkingGuestCard';

/** The guests, and who of them parks on the resident's balance. */
export function ParkingGuests() {
  const navigation = useNavigation<ScreenNavigation>();
  const list = useGuests();
  const [isInfoMissing, setIsInfoMissing] = useState(false);

  const header = (
    <View style={styles.header}>
      <View style={styles.row}>
        <Text size="heading" accessibilityRole="header" style={styles.title}>
          My Guests
        </Text>
        <SmallButton
          bordered
          style={styles.add}
          onPress={() => navigation.navigate(SCREEN_NAMES.APP_ADD_GUEST, { viewMode: 'default' })}
        >
          <PlusIcon size={16} color={COLOR_PRIMARY} />
          Add Guest
        </SmallButton>
      </View>
      <Text size="body" style={styles.hint}>
        Select guests you would like to share parking balance with
      </Text>
    </View>
  );
  return (
    <>
      <PagedList
        list={list}
        renderItem={(guest) => (
          <ParkingGuestCard
            guest={guest}
            onInfoMissing={() => setIsInfoMissing(true)}
            onEdit={() =>
              navigation.navigate(SCREEN_NAMES.APP_PARKING_GUEST_INFO, { guestData: guest })
            }
          />
        )}
        empty={<View />}
        ListHeaderComponent={header}
        contentContainerStyle={styles.list}
      />
      <GuestInfoMissingModal isVisible={isInfoMissing} onClose={() => setIsInfoMissing(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.medium, padding: SPACE.large },
  header: { gap: SPACE.small },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontWeight: '600' },
  add: { gap: SPACE.tiny },
  hint: { color: COLOR_BLACK_500 },
});
