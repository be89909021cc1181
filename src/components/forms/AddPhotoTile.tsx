import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useAwaitedPhotos } from '@/core/forms/awaitedPhotos';
import { COLOR_BASE_WHITE, COLOR_BLACK_100, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';
import { RemovablePhoto } from './RemovablePhoto';

type Props = {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** In place of the plus. */
  children?: ReactNode;
  /** As its `PhotoSheet` has it. */
  of?: string | number;
  /** Which one it is among several empty places. */
  index?: number;
};

/** The empty place among photos, which leads to another one. One that is on its way stands there already. */
export function AddPhotoTile({
  onPress,
  style,
  children = <PlusIcon size={28} color={COLOR_BLACK_100} />,
  of,
  index = 0,
}: Props) {
  const giveUp = useAwaitedPhotos(of).at(index);
  if (giveUp) return <RemovablePhoto onRemove={giveUp} style={style} />;
  return (
    <Touchable accessibilityLabel="Add photo" onPress={onPress} style={[styles.tile, style]}>
      {children}
    </Touchable>
  );
}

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
