import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_100, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props = {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** In place of the plus. */
  children?: ReactNode;
};

/** The empty place among photos, which leads to another one. */
export const AddPhotoTile = ({
  onPress,
  style,
  children = <PlusIcon size={28} color={COLOR_BLACK_100} />,
}: Props) => (
  <Touchable accessibilityLabel="Add photo" onPress={onPress} style={[styles.tile, style]}>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_BLACK_100,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
});
