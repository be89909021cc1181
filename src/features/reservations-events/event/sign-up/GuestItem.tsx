import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { EventGuestEntry } from '../../api/events';

type Props = { guest: EventGuestEntry; index: number; onDelete: () => void };

/** A guest whom the resident brings. */
export function GuestItem({ guest, index, onDelete }: Props) {
  const name = `${guest.guestFirstName} ${guest.guestLastName}`;
  return (
    <View style={styles.row}>
      <View style={styles.names}>
        <Text size="caption" style={styles.label}>{`Guest ${index + 1}`}</Text>
        <Text size="large">{name}</Text>
      </View>
      <Touchable accessibilityLabel={`Remove ${name}`} onPress={onDelete} style={styles.button}>
        <XCircleIcon size={24} color={COLOR_BLACK_500} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: SPACE.tiny,
    paddingLeft: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_300,
  },
  names: { flex: 1 },
  label: { color: COLOR_BLACK_500 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
