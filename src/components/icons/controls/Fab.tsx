import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; testID?: string };

/** A drawn action button: a reception bell on a disc. */
export const Fab = ({ onPress, style, testID }: Props) => (
  <TouchableOpacity onPress={onPress} accessibilityRole="button" accessibilityLabel="Actions">
    <Svg
      width={82}
      height={82}
      viewBox="0 0 82 82"
      fill="#0b2769"
      style={[styles.corner, style]}
      testID={testID}
    >
      <Circle cx={41} cy={37} r={27} stroke="#A4C8E1" strokeWidth={2} />
      <Path d="M28.7 45h24.6a1.7 1.7 0 0 1 0 3.4H28.7a1.7 1.7 0 0 1 0-3.4z" fill="white" />
      <Path
        d="M30 42.5a11 11 0 0 1 22 0z"
        stroke="white"
        strokeWidth={2.6}
        strokeLinejoin="round"
      />
      <Path
        d="M38.5 24.4h5a1.3 1.3 0 0 1 0 2.6h-1.2v3.6h-2.6V27h-1.2a1.3 1.3 0 0 1 0-2.6z"
        fill="white"
      />
    </Svg>
  </TouchableOpacity>
);

const styles = StyleSheet.create({ corner: { position: 'absolute', right: 6, bottom: 35 } });
