import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_PRIMARY } from './theme/tokens';

type Props = { isSmall?: boolean; style?: StyleProp<ViewStyle> };

/** Stands in the middle of the place where content is to come. */
export const Loading = ({ isSmall = false, style }: Props) => (
  <View style={[styles.place, style]}>
    <ActivityIndicator
      accessibilityLabel="Loading"
      size={isSmall ? 'small' : 'large'}
      color={COLOR_PRIMARY}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
