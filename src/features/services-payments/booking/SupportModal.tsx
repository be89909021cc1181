import { StyleSheet, View } from 'react-native';
import { Close } from '@/components/icons/controls/Close';
import { LinkedText } from '@/components/LinkedText';
import { Modal } from '@/components/Modal';
import { Text } from '@/components/Text';
import { config } from '@/core/config';

type Props = { isVisible: boolean; onClose: () => void };

/** When and how the people behind the services can be reached. */
export const SupportModal = ({ isVisible, onClose }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onClose}
    onSwipeComplete={onClose}
    accessibilityLabel="Support"
    contentContainerStyle={styles.card}
  >
    <View style={styles.head}>
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        Support
      </Text>
      <Close onPress={onClose} />
    </View>
    <View>
      <Text size="large">Our service hours are:</Text>
      <Text size="large">Mon-Fri: 8AM-8PM CST</Text>
      <Text size="large">Sat: 8AM-8PM CST (email only)</Text>
      <Text size="large">Sun: 8AM-8PM CST (email only)</Text>
    </View>
    <View>
      <Text size="large">Please email us for fastest response:</Text>
      <LinkedText size="large">{config.SUPPORT_EMAIL}</LinkedText>
    </View>
    <LinkedText size="large">{`Number: ${config.SUPPORT_PHONE}`}</LinkedText>
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontWeight: '600' },
});
