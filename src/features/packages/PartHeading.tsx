import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';

/** Names a part of a form. */
export const PartHeading = ({ children }: { children: string }) => (
  <Text size="large" accessibilityRole="header" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ heading: { marginBottom: 8, fontWeight: '500' } });
