import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type Props = { type?: string; viewBox?: string; style?: StyleProp<ViewStyle>; testID?: string };

const RING =
  'M2 12a10 10 0 1 1 20 0a10 10 0 1 1-20 0zM3.6 12a8.4 8.4 0 1 0 16.8 0a8.4 8.4 0 1 0-16.8 0z';
const MARK =
  'M10.85 7.7a1.15 1.15 0 1 1 2.3 0a1.15 1.15 0 1 1-2.3 0zM12 10.3a.9.9 0 0 1 .9.9v5a.9.9 0 0 1-1.8 0v-5a.9.9 0 0 1 .9-.9z';
const SMALL_RING =
  'M1.5 9a7.5 7.5 0 1 1 15 0a7.5 7.5 0 1 1-15 0zM2.7 9a6.3 6.3 0 1 0 12.6 0a6.3 6.3 0 1 0-12.6 0z';
const SMALL_MARK =
  'M8.14 5.78a.86.86 0 1 1 1.72 0a.86.86 0 1 1-1.72 0zM9 7.73a.67.67 0 0 1 .67.67v3.75a.67.67 0 0 1-1.34 0V8.4A.67.67 0 0 1 9 7.73z';

/** The drawing of a type. Any type but "dark_blue" and "dark" is the light grey one. */
export function getProperView(type?: string, viewBox?: string) {
  const isSmall = type === 'dark';
  const size = isSmall ? 18 : 24;
  const color = isSmall ? '#333333' : type === 'dark_blue' ? '#141B2C' : '#B8B8B8';
  return (
    <Svg width={size} height={size} viewBox={viewBox || `0 0 ${size} ${size}`} fill="none">
      <Path d={isSmall ? SMALL_RING : RING} fill={color} />
      <Path d={isSmall ? SMALL_MARK : MARK} fill={color} />
    </Svg>
  );
}

export const Info = ({ type, viewBox, style, testID }: Props) => (
  <View testID={testID} style={style}>
    {getProperView(type, viewBox)}
  </View>
);
