import { StyleSheet, View } from 'react-native';
import { ContactButton } from '@/components/ContactButton';
import { Phone } from '@/components/icons/contacts/Phone';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { selectExistingLinks } from '@/core/building/state';
import { openContact } from '@/core/links/openContact';
import { useAppSelector } from '@/core/store';

/** For what can't wait, if the building has a number for it. */
export function EmergencyPhone() {
  const links = useAppSelector(selectExistingLinks);
  const phone = links.find(({ param }) => param === 'emergencyPhone')?.phone;
  if (!phone) return null;
  return (
    <View style={styles.row}>
      <Text size="large" style={styles.text}>
        Emergency phone number
      </Text>
      <ContactButton
        Icon={Phone}
        label="Call the emergency phone number"
        onPress={() => openContact('tel', phone)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingLeft: 16,
    paddingRight: 8,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.medium,
  },
  text: { flex: 1 },
});
