import { Image, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { LEVEL_IMAGES, levelTitle } from '../levels';
import type { LoyaltyLevel } from '../records';

type Props = {
  isVisible: boolean;
  rank: LoyaltyLevel['rank'];
  level: number;
  userLevel: LoyaltyLevel;
  toggleModal: (isVisible: boolean) => void;
};

/** Congratulates on a new level. */
export const LevelUnlockedModal = ({ isVisible, rank, level, userLevel, toggleModal }: Props) => (
  <Modal
    isVisible={isVisible}
    swipeDirection={null}
    accessibilityLabel="New level"
    contentContainerStyle={styles.card}
  >
    <Image source={LEVEL_IMAGES[rank]} style={styles.rank} />
    <Text size="heading" style={styles.text}>
      Congratulations! You unlocked{' '}
      <Text style={styles.level}>{levelTitle(level, userLevel.name)}</Text>
    </Text>
    <Button size="medium" style={styles.button} onPress={() => toggleModal(false)}>
      Get Your $10 reward
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 20 },
  rank: { width: 80, height: 80 },
  text: { textAlign: 'center' },
  level: { fontWeight: 'bold' },
  button: { alignSelf: 'stretch' },
});
