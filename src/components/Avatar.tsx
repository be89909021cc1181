import { useState } from 'react';
import { Image, StyleSheet, type ImageProps, type ImageStyle, type StyleProp } from 'react-native';
import defaultPicture from '@/Resources/Img/avatar.png';
import { COLOR_BASE_WHITE } from './theme/tokens';

export type AvatarProps = Pick<ImageProps, 'testID' | 'onLoadStart' | 'onLoadEnd'> & {
  uri?: string;
  style?: StyleProp<ImageStyle>;
};

/** A round picture of a person. Without an address only its rim shows. */
export function Avatar({ uri, style, ...rest }: AvatarProps) {
  const [missing, setMissing] = useState<string>();
  const photo = uri ? { uri } : undefined;

  return (
    <Image
      {...rest}
      source={uri && uri === missing ? defaultPicture : photo}
      onError={() => setMissing(uri)}
      // Android would keep the photo in its full size, and fade it in each time that a list shows it.
      resizeMethod="resize"
      fadeDuration={0}
      style={[styles.picture, style]}
    />
  );
}

const styles = StyleSheet.create({
  picture: {
    width: 23,
    height: 23,
    borderRadius: 11.5,
    borderWidth: 2,
    borderColor: COLOR_BASE_WHITE,
  },
});
