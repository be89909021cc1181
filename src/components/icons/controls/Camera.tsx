/*
 * Draws a white camera on a circle and makes the whole of it a button, labelled for screen
 * readers.
 */
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { CircleIcon } from '@/components/CircleIcon';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';

/**
 * The style goes to the circle and testID to the drawing, so neither lands on the touchable that
 * takes the press.
 */
type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; testID?: string };

export const Camera = ({ onPress, style, testID }: Props) => (
  <TouchableOpacity onPress={onPress} accessibilityRole="button" accessibilityLabel="Add a photo">
    <CircleIcon style={[styles.circle, style]}>
      <Svg width={28} height={24} viewBox="0 0 28 24" fill="none" testID={testID}>
        <Path
          d="M9.7 1.3A2.4 2.4 0 0 1 11.7.2h4.6a2.4 2.4 0 0 1 2 1.1L19.9 4H25a3 3 0 0 1 3 3v13.8a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3h5.1zM7.6 13.4a6.4 6.4 0 1 0 12.8 0a6.4 6.4 0 1 0-12.8 0z"
          fill="white"
        />
        <Path d="M9.8 13.4a4.2 4.2 0 1 1 8.4 0a4.2 4.2 0 1 1-8.4 0z" fill="white" />
      </Svg>
    </CircleIcon>
  </TouchableOpacity>
);

/**
 * Comes before the caller's style in the array, so a backgroundColor given there takes precedence.
 */
const styles = StyleSheet.create({ circle: { backgroundColor: COLOR_BLACK_800 } });
