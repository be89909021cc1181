import { WarningOctagonIcon } from 'phosphor-react-native/src/icons/WarningOctagon';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_GREY_300, COLOR_PRIMARY, COLOR_RED_500 } from '@/components/theme/tokens';
import { formatTimerCountdown, useTimer } from './useTimer';

type Props = {
  handleCancelOrder: () => void;
  isExpired: boolean;
  expireCallback: () => void;
  /** Meanwhile the order doesn't expire. */
  isPaymentProcessing: boolean;
};

/** How long the delivery holds an order, in seconds. */
const ORDER_TIME = 300;

/** The time in which the order has to be paid. */
export function OrderTimer({
  handleCancelOrder,
  isExpired,
  expireCallback,
  isPaymentProcessing,
}: Props) {
  const counter = useTimer(ORDER_TIME);
  const isDue = counter === 0 && !isPaymentProcessing;
  const expire = useEffectEvent(expireCallback);
  useEffect(() => {
    if (isDue) expire();
  }, [isDue]);

  return (
    <View style={styles.strip}>
      {isExpired ? (
        <WarningOctagonIcon size={24} color={COLOR_RED_500} />
      ) : (
        <Ring part={counter / ORDER_TIME} />
      )}
      <View style={styles.text}>
        <Text size="caption">Your Order Expires In</Text>
        <Text size="large" style={styles.bold}>
          {formatTimerCountdown(isExpired ? 0 : counter)}
        </Text>
      </View>
      {!isExpired && (
        <Button
          transparent
          size="medium"
          placeholderStyle={styles.cancel}
          onPress={handleCancelOrder}
        >
          Cancel order
        </Button>
      )}
    </View>
  );
}

const SIZE = 20;
const WIDTH = 2;
const LENGTH = Math.PI * (SIZE - WIDTH);

/** Full at the start and empty at the end. */
const Ring = ({ part }: { part: number }) => (
  <Svg width={SIZE} height={SIZE}>
    <Circle
      cx={SIZE / 2}
      cy={SIZE / 2}
      r={(SIZE - WIDTH) / 2}
      fill="none"
      stroke={COLOR_PRIMARY}
      strokeWidth={WIDTH}
      strokeDasharray={[LENGTH * part, LENGTH]}
      transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
    />
  </Svg>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_300,
  },
  text: { flex: 1 },
  bold: { fontWeight: '600' },
  cancel: { fontSize: 14, color: COLOR_RED_500 },
});
