import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path, type FillRule } from 'react-native-svg';
import { CircleIcon } from '@/components/CircleIcon';

type Drawing = {
  color: string;
  width: number;
  height: number;
  viewBox: string;
  fillRule?: FillRule;
  paths: string[];
};

export type ServiceIconProps = {
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A white glyph on a circle in the colour of its service. */
export const serviceIcon = ({ color, width, height, viewBox, fillRule, paths }: Drawing) =>
  function ServiceIcon({ containerStyle, style, testID }: ServiceIconProps) {
    return (
      <CircleIcon backgroundColor={color} style={containerStyle}>
        <Svg
          width={width}
          height={height}
          viewBox={viewBox}
          fill="none"
          style={style}
          testID={testID}
        >
          {paths.map((path) => (
            <Path key={path} d={path} fill="white" fillRule={fillRule} clipRule={fillRule} />
          ))}
        </Svg>
      </CircleIcon>
    );
  };
