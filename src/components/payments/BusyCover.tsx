import { ActivityIndicator, StyleSheet } from 'react-native';
import { Modal } from '../dialogs/Modal';
import { Text } from '../Text';
import { COLOR_BASE_WHITE, COLOR_GREY_500 } from '../theme/tokens';

type Props = { isVisible: boolean; text: string };

/** Covers the whole app while something must not be interrupted. Nothing closes it but its end. */
export const BusyCover = ({ isVisible, text }: Props) => (
  <Modal
    isVisible={isVisible}
    swipeDirection={null}
    animationInTiming={1}
    animationOutTiming={1}
    backdropOpacity={0.6}
    accessibilityLabel={text}
    contentContainerStyle={styles.place}
  >
    <ActivityIndicator size="large" color={COLOR_GREY_500} />
    <Text size="large" style={styles.text}>
      {text}
    </Text>
  </Modal>
);

const styles = StyleSheet.create({
  // Dark enough to be read over any page.
  place: { alignSelf: 'center', alignItems: 'center', gap: 16, backgroundColor: '#000000cc' },
  text: { color: COLOR_BASE_WHITE, textAlign: 'center' },
});
