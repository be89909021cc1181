import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';

/** Some facts of a car under their heading. */
export const ProfilePart = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.part}>
    <Text size="heading" accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  part: { gap: SPACE.medium },
  title: { fontWeight: '600' },
});
