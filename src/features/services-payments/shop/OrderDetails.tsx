import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { FormPage } from '@/components/forms/FormPage';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { ERROR_COLOR } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import type { ServiceRecord, ShopSku } from '../records';
import { ServiceIcon } from '../services/ServiceIcon';
import { SkuFacts } from './SkuFacts';
import { usePromoCode } from './usePromoCode';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    OrderDetails: { sku: ShopSku; service: ServiceRecord };
  }
}

/** The chosen package, and a promo code for it. */
export function OrderDetails({ navigation, route }: ScreenProps<'OrderDetails'>) {
  const { sku, service } = route.params;
  const promo = usePromoCode(sku.id);
  const isReduced = promo.reducedPrice !== undefined;

  const buy = () =>
    navigation.navigate(SCREEN_NAMES.APP_CARD_PAYMENT, {
      sku,
      promoCode: promo.code,
      price: promo.reducedPrice ?? sku.cost,
    });

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        promo.hasFailed ? (
          <Button size="large" onPress={promo.checkAgain}>
            Check the coupon again
          </Button>
        ) : (
          <Button size="large" loading={promo.isChecking} disabled={promo.isInvalid} onPress={buy}>
            Buy package
          </Button>
        )
      }
    >
      <Card style={styles.card}>
        <View style={styles.row}>
          <ServiceIcon service={service} />
          <View style={styles.names}>
            {service.type ? (
              <Text size="heading" style={styles.bold}>
                {service.type}
              </Text>
            ) : null}
            <Text size="large">{sku.name}</Text>
          </View>
        </View>
        <SkuFacts quantity={sku.quantity} duration={`${sku.duration} m.`} />
        {service.description ? <Text style={styles.italic}>{service.description}</Text> : null}
        <Text size="large" style={styles.bold}>
          {'Price: '}
          <Text style={isReduced && styles.struck}>{`$${sku.cost}`}</Text>
          {isReduced && <Text style={styles.reduced}>{` $${promo.reducedPrice}`}</Text>}
        </Text>
      </Card>
      <Card style={styles.card}>
        <Input
          placeholder="Coupon"
          autoCapitalize="none"
          autoCorrect={false}
          value={promo.text}
          onChangeText={promo.change}
          invalid={promo.isInvalid}
          hint="Promotion code invalid"
        />
      </Card>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  card: { gap: 16, paddingVertical: 20, paddingHorizontal: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  struck: { textDecorationLine: 'line-through' },
  reduced: { color: ERROR_COLOR },
});
