import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { ServiceRecord, ShopItem } from '../records';
import { ItemDescription } from './ItemDescription';

type Props = { serviceStore: ShopItem[] | null; service: ServiceRecord };

/** What the shop has of a service. */
export const BookingStore = ({ serviceStore, service }: Props) => (
  <View style={styles.list}>
    {serviceStore?.map((data) => (
      <Card key={data.id} style={styles.card}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={data.name}
          onPress={() =>
            NavigationService.navigate(SCREEN_NAMES.APP_SERVICE_DETAILS, { data, service })
          }
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Text size="large" style={styles.name}>
            {data.name}
          </Text>
          <CaretRightIcon size={20} color={COLOR_BLACK_500} />
        </Pressable>
        <ItemDescription {...data} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { paddingVertical: 4, paddingHorizontal: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  pressed: { opacity: 0.6 },
  name: { flex: 1, fontWeight: '600' },
});
