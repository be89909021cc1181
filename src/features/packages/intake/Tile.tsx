import type { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_GREY_800,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  label: string;
  Icon: typeof ImageIcon;
  onPress: () => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
};

/** A large button that takes something in: a photo, a code. */
export const Tile = ({ label, Icon, onPress, testID, style }: Props) => (
  <Touchable testID={testID} onPress={onPress} style={[styles.tile, style]}>
    <Icon size={32} color={COLOR_BLACK_800} />
    <Text size="caption" style={styles.label}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  tile: {
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  label: { fontWeight: '500', textAlign: 'center' },
});
