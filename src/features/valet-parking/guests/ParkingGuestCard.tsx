import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet, View } from 'react-native';
import { SwitchMark } from '@/components/forms/SwitchRow';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { GuestRecord } from '@/features/guest-access/records';
import { phoneText } from './phoneText';
import { useSharing } from './useSharing';

type Props = { guest: GuestRecord; onEdit: () => void; onInfoMissing: () => void };

export function ParkingGuestCard({ guest, onEdit, onInfoMissing }: Props) {
  const { isShared, share } = useSharing(guest, onInfoMissing);
  const name = guest.name || '-';
  return (
    <View style={styles.card}>
      <View style={styles.facts}>
        <Text size="large" style={styles.name}>
          {name}
        </Text>
        <View style={styles.line}>
          <PhoneIcon size={16} color={COLOR_BLACK_500} />
          <Text size="body">{phoneText(guest.phone) || '-'}</Text>
        </View>
        <Touchable
          accessibilityLabel={`Edit Parking Info, ${name}`}
          onPress={onEdit}
          style={styles.edit}
        >
          <Text style={styles.link}>Edit Parking Info </Text>
          <PencilSimpleIcon size={16} color={COLOR_PRIMARY} />
        </Touchable>
      </View>
      <Touchable
        role="switch"
        aria-checked={isShared}
        aria-label={`Share the balance with ${name}`}
        onPress={() => share(!isShared)}
        style={styles.switch}
      >
        <SwitchMark isOn={isShared} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...BORDER,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  facts: { flex: 1 },
  name: { fontWeight: '600' },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  edit: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44 },
  switch: { minHeight: 44, justifyContent: 'center' },
  link: { color: COLOR_PRIMARY },
});
