import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';

type PictureProps = {
  width?: number;
  height?: number;
  /** Either one replaces the picture's own colour. */
  fill?: string;
  stroke?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A line drawing in one colour, scaled into the box that the caller gives. */
export const picture = (
  outline: string,
  naturalWidth = 24,
  naturalHeight = 24,
  viewBox = '0 0 256 256',
) =>
  function Picture({ width, height, fill, stroke, style, testID }: PictureProps) {
    return (
      <Svg
        width={width ?? naturalWidth}
        height={height ?? naturalHeight}
        viewBox={viewBox}
        fill="none"
        style={style}
        testID={testID}
      >
        <Path d={outline} fill={stroke ?? fill ?? COLOR_BLACK_800} />
      </Svg>
    );
  };
