import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_GREY_100 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import type { ServiceRecord, ShopItem } from '../records';
import { SkuFacts } from './SkuFacts';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ServiceDetails: { data: ShopItem; service: ServiceRecord };
  }
}

/** The packages of one item of the shop. */
export function ServiceDetails({ navigation, route }: ScreenProps<'ServiceDetails'>) {
  const { data, service } = route.params;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View>
        <Text accessibilityRole="header" size="title" style={styles.bold}>
          {data.name}
        </Text>
        <Text size="large" style={styles.light}>
          Choose a package
        </Text>
      </View>
      {data.sku.map((sku) => (
        <Touchable
          key={sku.id}
          accessibilityLabel={`${sku.quantity} appointments, ${sku.duration} minutes, $${sku.cost}`}
          onPress={() => navigation.navigate(SCREEN_NAMES.APP_ORDER_DETAILS, { sku, service })}
        >
          <Card style={styles.card}>
            <SkuFacts quantity={sku.quantity} duration={`${sku.duration} minutes`} />
            <Text size="title" style={styles.bold}>{`$${sku.cost}`}</Text>
          </Card>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_100 },
  content: { gap: 12, padding: 15, paddingVertical: 24 },
  bold: { fontWeight: 'bold' },
  light: { color: COLOR_BLACK_600 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 16,
  },
});
