import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/components/Button';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';

/** Stands beside a fact, and is no louder than that. */
export const SmallButton = ({ style, ...rest }: ButtonProps) => (
  <Button light {...rest} placeholderStyle={styles.label} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  button: { minHeight: 36, paddingHorizontal: SPACE.medium },
  label: { fontSize: 15, color: COLOR_PRIMARY },
});
