/*
 * Puts the shapes it is given into a drawing with round line ends and corners, on a circle that
 * its callers share.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Svg from 'react-native-svg';
import { CircleIcon } from '@/components/CircleIcon';
import { RADIUS } from '../../theme/tokens';

export type ContactIconProps = { style?: StyleProp<ViewStyle>; testID?: string };

type Props = ContactIconProps & {
  /**
   * The size of the drawing; the circle has its own, 30 by 30.
   */
  width: number;
  height: number;
  viewBox: string;
  /**
   * The drawing sets no fill, so a shape needs its own stroke or fill to be seen.
   */
  children: ReactNode;
};

/** A white glyph on the small grey-blue circle of buttons and rows that reach somebody. */
export const ContactIcon = ({ width, height, viewBox, style, testID, children }: Props) => (
  <CircleIcon style={[styles.circle, style]}>
    <Svg
      width={width}
      height={height}
      viewBox={viewBox}
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
      testID={testID}
    >
      {children}
    </Svg>
  </CircleIcon>
);

const styles = StyleSheet.create({
  circle: { width: 30, height: 30, borderRadius: RADIUS.round, backgroundColor: '#89A7BD' },
});
