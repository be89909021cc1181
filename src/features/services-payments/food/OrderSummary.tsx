import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  RADIUS,
} from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { convertToUSD, feesOf, totalOf, unitPriceOf } from '../data/foodOrder';
import type { FoodOrderItem, OrderPriceInfo } from '../records';

type Props = { items: FoodOrderItem[]; price: OrderPriceInfo };

/** What is in the order, and what it costs. */
export const OrderSummary = ({ items, price }: Props) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" size="heading" style={styles.bold}>
      Your Order
    </Text>
    <View style={styles.items}>
      {items.map((item) => (
        <Item key={item.product_id} item={item} />
      ))}
    </View>
    <View style={styles.sum}>
      <Line label="Sub Total" cents={price.orderPrice} />
      {feesOf(price).map(([label, cents]) => (
        <Line key={label} label={label} cents={cents} />
      ))}
      <View style={styles.line}>
        <Text size="heading" style={styles.bold}>
          Total
        </Text>
        <Text size="heading" style={styles.bold}>
          {convertToUSD(totalOf(price))}
        </Text>
      </View>
    </View>
  </View>
);

function Item({ item }: { item: FoodOrderItem }) {
  const picture = item.thumbnail_image ?? item.image;
  return (
    <View style={styles.line}>
      {picture ? <UriImage uri={picture} style={styles.picture} /> : null}
      <Text style={styles.name}>{item.name}</Text>
      <Column label="Quantity" value={String(item.quantity)} width={52} />
      <Column label="Price" value={convertToUSD(unitPriceOf(item) * item.quantity)} width={60} />
    </View>
  );
}

type ColumnProps = { label: string; value: string; width: number };

/** As wide in each row, unless a number needs more. */
const Column = ({ label, value, width }: ColumnProps) => (
  <View style={[styles.column, { minWidth: width }]}>
    <Text size="caption" style={styles.light}>
      {label}
    </Text>
    <Text>{value}</Text>
  </View>
);

const Line = ({ label, cents }: { label: string; cents: number }) => (
  <View style={styles.line}>
    <Text>{label}</Text>
    <Text>{convertToUSD(cents)}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 12, padding: 15, borderRadius: RADIUS.medium, backgroundColor: COLOR_BASE_WHITE },
  bold: { fontWeight: '600' },
  items: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  picture: { width: 40, height: 40, borderRadius: RADIUS.small },
  name: { flex: 1 },
  column: { alignItems: 'flex-end' },
  light: { color: COLOR_BLACK_500 },
  sum: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: COLOR_GREY_300 },
});
