import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { useAwaitedPhotos } from '@/core/forms/awaitedPhotos';
import { Tile } from './Tile';

type Props = {
  /** The address of the photo, if there is one. */
  uri: string;
  onTake: () => void;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The photo of a package, or the way to one. */
export function PhotoTile({ uri, onTake, onRemove, style }: Props) {
  const giveUp = useAwaitedPhotos().at(0);
  if (uri || giveUp) {
    return (
      <RemovablePhoto
        uri={giveUp ? undefined : uri}
        onRemove={giveUp ?? onRemove}
        style={[styles.photo, style]}
      />
    );
  }
  return (
    <Tile
      testID="take-picture-button"
      label="TAKE A PICTURE"
      Icon={ImageIcon}
      onPress={onTake}
      style={style}
    />
  );
}

const styles = StyleSheet.create({ photo: { height: 120 } });
