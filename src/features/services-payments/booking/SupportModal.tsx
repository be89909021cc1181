import { View } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import { config } from '@/core/config';

type Props = { isVisible: boolean; onClose: () => void };

/** When and how the people behind the services can be reached. */
export const SupportModal = ({ isVisible, onClose }: Props) => (
  <DialogCard title="Support" isVisible={isVisible} onClose={onClose}>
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
  </DialogCard>
);
