import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PATIENCE } from '@/core/requests/patience';
import { Text } from './Text';
import { COLOR_BLACK_600, COLOR_PRIMARY } from './theme/tokens';

type Props = { isSmall?: boolean; style?: StyleProp<ViewStyle> };

/** Stands in the middle of the place where content is to come. A wait that gets long says so. */
export function Loading({ isSmall = false, style }: Props) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.place, style]}>
      <ActivityIndicator
        accessibilityLabel="Loading"
        size={isSmall ? 'small' : 'large'}
        color={COLOR_PRIMARY}
      />
      {isLong && (
        <Text accessibilityRole="alert" style={styles.text}>
          This takes longer than usual.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
});
