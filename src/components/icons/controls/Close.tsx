import { TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type Props = {
  onPress?: () => void;
  disabled?: boolean;
  /** A larger box than "0 0 16 16" makes the glyph smaller. */
  viewBox?: string;
  buttonStyles?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export const Close = ({ onPress, disabled, viewBox, buttonStyles, style, testID }: Props) => (
  <TouchableOpacity
    onPress={onPress}
    disabled={disabled}
    style={buttonStyles}
    hitSlop={14}
    accessibilityRole="button"
    accessibilityLabel="Close"
  >
    <Svg
      width={16}
      height={16}
      viewBox={viewBox || '0 0 16 16'}
      fill="none"
      style={style}
      testID={testID}
    >
      <Path
        d="M15.08 13.59a1.06 1.06 0 0 1-1.49 1.5L8 9.5l-5.59 5.59a1.06 1.06 0 0 1-1.5-1.5L6.5 8 .92 2.41a1.06 1.06 0 0 1 1.49-1.5L8 6.5l5.59-5.59a1.06 1.06 0 0 1 1.5 1.5L9.5 8z"
        fill="#141B2C"
      />
    </Svg>
  </TouchableOpacity>
);
