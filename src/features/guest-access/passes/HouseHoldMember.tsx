import { StyleSheet } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { CheckBox } from '@/components/forms/CheckBox';
import { Text } from '@/components/Text';
import { RADIUS, SPACE } from '@/components/theme/tokens';
import { TouchArea } from '@/components/TouchArea';
import { getAvatarLink } from '@/core/links/fileLinks';
import { nameOf } from '@/core/utils/text';
import type { GuestPassDetailsData } from '../records';

type Props = {
  item: GuestPassDetailsData['clients'][number];
  isSelected: boolean;
  isDisabled: boolean;
  toggleSelection: (clientId: number) => void;
};

/** Somebody who lives with the resident and may have come along. */
export function HouseHoldMember({ item, isSelected, isDisabled, toggleSelection }: Props) {
  const { id, user } = item;
  const name = nameOf(user);
  const toggle = () => toggleSelection(id);
  return (
    <TouchArea disabled={isDisabled} onPress={toggle} style={styles.row}>
      <Avatar uri={getAvatarLink(user?.avatar || 'avatar.png')} style={styles.picture} />
      <Text size="large" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <CheckBox
        size="large"
        checked={isSelected}
        disabled={isDisabled}
        accessibilityLabel={name}
        onPress={toggle}
      />
    </TouchArea>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium, minHeight: 56 },
  picture: { width: 40, height: 40, borderRadius: RADIUS.round },
  name: { flex: 1 },
});
