import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLUE_500,
  COLOR_GREEN_500,
  COLOR_RED_500,
  SPACE,
} from '@/components/theme/tokens';
import type { PromoCode } from './usePromoCode';

export function PromoCodeField({ promo }: { promo: PromoCode }) {
  const isApplied = promo.discount > 0;
  return (
    <View>
      <Text style={styles.title}>Use promo code / gift card</Text>
      <View style={styles.row}>
        <Input
          placeholder="Enter promo code"
          value={promo.code}
          onChangeText={promo.change}
          onSubmitEditing={() => void promo.apply()}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="done"
          isDisabled={promo.isChecking || isApplied}
          containerStyle={styles.field}
        />
        <Button
          disabled={isApplied}
          loading={promo.isChecking}
          indicatorColor={COLOR_BASE_WHITE}
          style={styles.button}
          onPress={() => void promo.apply()}
        >
          Apply
        </Button>
      </View>
      {(isApplied || promo.isInvalid) && (
        <Text
          accessibilityLiveRegion="polite"
          style={{ color: isApplied ? COLOR_GREEN_500 : COLOR_RED_500 }}
        >
          {isApplied ? 'Promo code successfully applied' : 'Invalid promo code / gift card'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACE.tiny, color: COLOR_BLUE_500 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.small },
  field: { flex: 1 },
  button: { width: 88, height: 44, borderRadius: 4, backgroundColor: COLOR_BASE_BLACK },
});
