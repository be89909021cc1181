import { use } from 'react';
import { StyleSheet } from 'react-native';
import { UriImage } from '@/components/UriImage';
import { PicturesWait } from './picturesWait';

export type PictureProps = { uri: string };

/** Fills the frame that the page has reserved for it. */
export function Picture({ uri }: PictureProps) {
  if (use(PicturesWait) || !uri) return null;
  return <UriImage uri={uri} resizeMode="cover" style={StyleSheet.absoluteFill} />;
}
