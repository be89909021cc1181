import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { getGroupsImageLink } from '@/core/links/fileLinks';

type Props = { image?: string | null; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A group's picture, dark enough at its foot for white text. */
export const GroupPicture = ({ image, style, children }: Props) => (
  <View style={[styles.frame, style]}>
    {image ? (
      <UriImage
        uri={getGroupsImageLink(image)}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
    ) : null}
    <View style={[StyleSheet.absoluteFill, veil]} />
    {children}
  </View>
);

const veil: ViewStyle = {
  backgroundImage:
    'linear-gradient(rgba(0, 0, 0, 0.6), rgba(0, 0, 0, 0.3) 50%, rgba(0, 0, 0, 0.75))',
};

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: COLOR_BLACK_500 },
});
