import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isOstrevin } from '@/core/config';
import { useAvailableRewardPoints } from '@/features/loyalty-rewards/data/useAvailableRewardPoints';
import { ChevronRight } from '../icons/pictures/ChevronRight';
import { lazyComponent } from '../lazyComponent';
import { Text } from '../Text';
import { COLOR_BLACK_500 } from '../theme/tokens';
import { Touchable } from '../Touchable';

const RewardPoints = lazyComponent(
  () => import('@/features/loyalty-rewards').then((module) => module.RewardPoints),
  { isPart: true },
);

type Props = {
  label?: string;
  text?: string;
  onPress?: () => void;
  leftIcon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

const RENT_ROWS = ['Pay Rent', 'Pay HOA Dues'];

/** A row of settings. The one that pays the rent also tells what that earns. */
export function ListItem({ label, text = '', onPress, leftIcon, containerStyle, testID }: Props) {
  const { isAvailableRewardPoints: reward } = useAvailableRewardPoints('pay-rent:fulfill');
  const shownReward = RENT_ROWS.includes(text) && reward ? reward.activity : undefined;
  const indent = isOstrevin() && styles.indent;

  return (
    <Touchable
      testID={testID}
      // A button can't hold another one, such as the explained points.
      accessibilityRole={shownReward ? 'link' : 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.row, containerStyle]}
    >
      {leftIcon}
      <View style={styles.texts}>
        {label ? (
          <Text testID="label" style={[styles.label, indent]}>
            {label}
          </Text>
        ) : null}
        <View style={styles.line}>
          <Text size="heading" style={[styles.text, indent]}>
            {text}
          </Text>
          {shownReward && <RewardPoints {...shownReward} position="top" />}
        </View>
      </View>
      <ChevronRight testID="arrowRight" width={15} height={15} fill={COLOR_BLACK_500} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, padding: 15 },
  texts: { flex: 1 },
  label: { color: COLOR_BLACK_500 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  text: { marginRight: 10, flexShrink: 1, minWidth: 0 },
  indent: { marginLeft: 15 },
});
