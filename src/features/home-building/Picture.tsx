import { use } from 'react';
import { Image, StyleSheet } from 'react-native';
import { PicturesWait } from './picturesWait';

export type PictureProps = { uri: string };

/** Fills the frame that the page has reserved for it. */
export function Picture({ uri }: PictureProps) {
  if (use(PicturesWait) || !uri) return null;
  return (
    <Image
      source={{ uri }}
      resizeMode="cover"
      // Android would keep it in its full size.
      resizeMethod="resize"
      style={StyleSheet.absoluteFill}
    />
  );
}
