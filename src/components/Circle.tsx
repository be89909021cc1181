import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from './Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from './theme/tokens';

type Props = { placeholder?: string; style?: StyleProp<ViewStyle>; testID?: string };

/** A round counter. A long number makes it wider. */
export const Circle = ({ placeholder = '', style, testID }: Props) => (
  <View testID={testID} style={[styles.circle, placeholder.length > 3 && styles.wide, style]}>
    <Text numberOfLines={1} style={styles.text}>
      {placeholder}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 23,
    height: 23,
    borderRadius: 11.5,
    borderWidth: 2,
    borderColor: COLOR_BASE_WHITE,
    backgroundColor: COLOR_BLACK_800,
    alignItems: 'center',
    justifyContent: 'center',
  },
  wide: { width: 'auto', paddingHorizontal: 2 },
  text: { color: COLOR_BASE_WHITE, fontSize: 9 },
});
