import { MinusIcon } from 'phosphor-react-native/src/icons/Minus';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import type { Party } from './useParty';

type Props = { party: Party; onClose: () => void };

/** For events that only want to know how many come along. */
export const GuestCount = ({ party: { count, canCountUp, setCount }, onClose }: Props) => (
  <View style={styles.box}>
    <Text size="large" accessibilityRole="header" style={styles.title}>
      Number of Accompanying Guests
    </Text>
    <View style={styles.counter}>
      <Button
        light
        accessibilityLabel="Fewer"
        disabled={count === 0}
        style={styles.step}
        onPress={() => setCount(count - 1)}
      >
        <MinusIcon size={20} color={COLOR_PRIMARY} />
      </Button>
      <Text size="title" accessibilityLiveRegion="polite" style={styles.count}>
        {count}
      </Text>
      <Button
        light
        accessibilityLabel="More"
        disabled={!canCountUp}
        style={styles.step}
        onPress={() => setCount(count + 1)}
      >
        <PlusIcon size={20} color={COLOR_PRIMARY} />
      </Button>
    </View>
    {/* Whoever was counted stays counted, and is paid for. */}
    <Button transparent size="medium" onPress={onClose}>
      Done
    </Button>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: SPACE.small },
  title: { textAlign: 'center', fontWeight: '600' },
  counter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  step: { width: 44, minHeight: 44 },
  count: { minWidth: 72, textAlign: 'center' },
});
