/*
 * Looks up path data by name and draws it in white on a circle.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { CircleIcon } from '@/components/CircleIcon';
import { WEB_ICON_PATHS } from './webIconPaths';

type Props = {
  /** A name from the server. An unknown one leaves the circle empty. */
  icon?: string;
  /**
   * Colours the circle; the glyph stays white.
   */
  fill?: string;
  /**
   * A 0 counts as unset here and for the height, and gives 20.
   */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  circleStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

export function WebIcons({ icon = '', fill, width, height, style, circleStyle, testID }: Props) {
  // The check for own keys keeps names such as "constructor" from finding what objects inherit.
  const path = Object.hasOwn(WEB_ICON_PATHS, icon) ? WEB_ICON_PATHS[icon] : undefined;
  return (
    <CircleIcon backgroundColor={fill} style={[styles.circle, circleStyle]}>
      <Svg
        width={width || 20}
        height={height || 20}
        viewBox="0 0 20 20"
        fill="none"
        style={style}
        testID={testID}
      >
        <Path d={path} fill="#FFF" />
      </Svg>
    </CircleIcon>
  );
}

const styles = StyleSheet.create({ circle: { marginRight: 0 } });
