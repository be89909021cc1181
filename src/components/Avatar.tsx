import { Image, StyleSheet, type ImageProps, type ImageStyle, type StyleProp } from 'react-native';
import { COLOR_BASE_WHITE } from './theme/tokens';

type Props = Pick<ImageProps, 'testID' | 'onLoadStart' | 'onLoadEnd'> & {
  uri?: string;
  style?: StyleProp<ImageStyle>;
};

/** A round picture of a person. Without an address only its rim shows. */
export const Avatar = ({ uri, style, ...rest }: Props) => (
  <Image {...rest} source={uri ? { uri } : undefined} style={[styles.picture, style]} />
);

const styles = StyleSheet.create({
  picture: {
    width: 23,
    height: 23,
    borderRadius: 11.5,
    borderWidth: 2,
    borderColor: COLOR_BASE_WHITE,
  },
});
