import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLUE_500,
  COLOR_GREEN_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { PROMO_ERRORS, type PromoCode } from './usePromoCode';

export function PromoCodeField({ promo }: { promo: PromoCode }) {
  const { form, status, isChecking } = promo;
  const isApplied = status === 'applied';
  return (
    <View>
      <Text style={styles.title}>Use promo code / gift card</Text>
      <View style={styles.row}>
        <FormField
          form={form}
          name="code"
          sends
          error={PROMO_ERRORS[status]}
          placeholder="Enter promo code"
          autoCorrect={false}
          autoCapitalize="none"
          isDisabled={isChecking || isApplied}
          containerStyle={styles.field}
        />
        <Button
          disabled={isApplied}
          loading={isChecking}
          indicatorColor={COLOR_BASE_WHITE}
          style={styles.button}
          onPress={() => void promo.apply()}
        >
          Apply
        </Button>
      </View>
      {isApplied && (
        <Text accessibilityLiveRegion="polite" style={styles.applied}>
          Promo code successfully applied
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACE.tiny, color: COLOR_BLUE_500 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.small },
  field: { flex: 1 },
  button: {
    minWidth: 88,
    minHeight: 44,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BASE_BLACK,
  },
  applied: { color: COLOR_GREEN_500 },
});
