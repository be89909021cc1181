import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { Tile } from './Tile';

type Props = {
  /** The address of the photo, if there is one. */
  uri: string;
  onTake: () => void;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The photo of a package, or the way to one. */
export const PhotoTile = ({ uri, onTake, onRemove, style }: Props) =>
  uri ? (
    <RemovablePhoto uri={uri} onRemove={onRemove} style={[styles.photo, style]} />
  ) : (
    <Tile
      testID="take-picture-button"
      label="TAKE A PICTURE"
      Icon={ImageIcon}
      onPress={onTake}
      style={style}
    />
  );

const styles = StyleSheet.create({ photo: { height: 120 } });
