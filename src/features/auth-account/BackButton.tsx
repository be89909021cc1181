import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_BLACK_800, COLOR_GREY_300, COLOR_GREY_600 } from '@/components/theme/tokens';

/** Leads one step back, beside the button that leads on. */
export const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Button size="large" accessibilityLabel="Go back" style={styles.button} onPress={onPress}>
    <CaretLeftIcon size={22} color={COLOR_BLACK_800} />
  </Button>
);

const styles = StyleSheet.create({
  button: {
    width: 56,
    backgroundColor: COLOR_GREY_300,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
  },
});
