import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_300, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { RewardPoints } from '@/features/loyalty-rewards';
import type { ServiceGroup as Group } from '../data/formatServices';
import type { ServiceRecord } from '../records';
import { ServiceIcon } from './ServiceIcon';
import { useServiceReward } from './useServiceReward';

type Props = { group: Group; isDisabled: boolean; onPress: (service: ServiceRecord) => void };

/** The services of one category. */
export function ServiceGroup({ group: { category, services }, isDisabled, onPress }: Props) {
  const { isAvailableRewardPoints: reward } = useServiceReward();
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" size="heading" style={styles.category}>
          {category}
        </Text>
        {reward && <RewardPoints {...reward.activity} />}
      </View>
      {services.map((service) => (
        <Touchable
          key={service.id}
          accessibilityLabel={service.name}
          disabled={isDisabled}
          onPress={() => onPress(service)}
          style={styles.row}
        >
          <ServiceIcon service={service} />
          <Text size="large" style={styles.name}>
            {service.name}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  category: { flexShrink: 1, fontWeight: '600' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  name: { flex: 1 },
});
