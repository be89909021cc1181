import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREEN_500, SPACE } from '@/components/theme/tokens';
import { PersonPicture } from './PersonPicture';

type Props = {
  name: string;
  avatar?: string | null;
  isGuest?: boolean;
  phone?: string | number | null;
  cost: number;
  isCheckedIn?: boolean;
  isRemoved?: boolean;
};

/** Somebody on the manager's list, and whether they are there. */
export function PersonLine({ name, isGuest = false, phone, cost, ...person }: Props) {
  const isThere = person.isCheckedIn && !person.isRemoved;
  return (
    <View style={[styles.line, isGuest && styles.guest]}>
      <PersonPicture person={{ isGuest, avatar: person.avatar }} />
      <View style={styles.text}>
        {isGuest && (
          <Text size="caption" style={styles.label}>
            Guest info
          </Text>
        )}
        <Text size="large" numberOfLines={isGuest ? 1 : 2}>
          {name}
        </Text>
        <View style={styles.notes}>
          {phone ? (
            <Note icon={<PhoneIcon size={14} color={COLOR_BLACK_500} />}>{phone}</Note>
          ) : null}
          {cost > 0 && (
            <Note icon={<TicketIcon size={14} color={COLOR_BLACK_500} />}>{`${cost}$`}</Note>
          )}
          {isThere && (
            <Note icon={<CheckIcon size={14} color={COLOR_GREEN_500} />}>Checked-in</Note>
          )}
        </View>
      </View>
      {person.isRemoved && (
        <Badge isLight color="red" style={styles.removed}>
          Removed
        </Badge>
      )}
    </View>
  );
}

const Note = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <View style={styles.note}>
    {icon}
    <Text size="caption">{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    minHeight: 60,
    paddingVertical: SPACE.small,
    paddingHorizontal: SPACE.medium,
  },
  guest: { paddingLeft: SPACE.huge },
  text: { flex: 1 },
  label: { color: COLOR_BLACK_500 },
  removed: { alignSelf: 'center', paddingHorizontal: SPACE.small },
  notes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.medium },
  note: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
});
