import { Image, StyleSheet } from 'react-native';

export type PictureProps = { uri: string };

/** Fills the frame that the page has reserved for it. */
export const Picture = ({ uri }: PictureProps) =>
  uri ? (
    <Image
      source={{ uri }}
      resizeMode="cover"
      // Android would keep it in its full size.
      resizeMethod="resize"
      style={StyleSheet.absoluteFill}
    />
  ) : null;
