import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { chosenState } from '@/components/chosenState';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  COLOR_GREY_400,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { ResidentSummary } from '../data/residents';

type Props = {
  item: ResidentSummary;
  isSelected: boolean;
  onSelect: (resident: ResidentSummary) => void;
};

export const ResidentPickerItem = ({ item, isSelected, onSelect }: Props) => (
  <Touchable
    testID="residentListItem"
    {...chosenState(isSelected)}
    onPress={() => onSelect(item)}
    style={[styles.row, isSelected && styles.chosen]}
  >
    <Avatar uri={getAvatarLink(item.avatar || 'avatar.png')} style={styles.avatar} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.name}>
        {item.name}
      </Text>
      <Text size="caption" style={styles.apartment}>
        Apartment: {item.apartment}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 8,
    borderWidth: 2,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.medium,
  },
  chosen: { borderColor: COLOR_BASE_BLACK },
  avatar: { width: 36, height: 36, borderRadius: RADIUS.round, backgroundColor: COLOR_GREY_400 },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
  apartment: { color: COLOR_BLACK_500 },
});
