import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_400 } from '@/components/theme/tokens';
import { formatNumberWithCommas } from '../amounts';
import { LEVEL_IMAGES } from '../levels';
import type { LoyaltyLevel } from '../records';

type Props = { levels: LoyaltyLevel[]; isVisible: boolean; onClose: () => void };

/** Every level with the points that it takes. */
export const LevelsList = ({ levels, isVisible, onClose }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onClose}
    swipeDirection={null}
    hasScrollableContent
    accessibilityLabel="All levels"
    contentContainerStyle={{ height: useWindowDimensions().height - 140 }}
  >
    <ScrollView style={styles.list}>
      {levels.map(({ name, rank, pointsRequired }, level) => (
        <View key={level} style={styles.row}>
          <Image source={LEVEL_IMAGES[rank]} style={styles.rank} />
          <View style={styles.texts}>
            <Text style={styles.name}>{name}</Text>
            <Text size="caption" style={styles.muted}>
              Level {level}
            </Text>
          </View>
          <Text style={styles.muted}>{formatNumberWithCommas(pointsRequired || 0)} points</Text>
        </View>
      ))}
    </ScrollView>
    <Button size="medium" style={styles.button} onPress={onClose}>
      Close
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_400,
  },
  rank: { width: 30, height: 30 },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
  muted: { color: COLOR_BLACK_500 },
  button: { marginTop: 16 },
});
