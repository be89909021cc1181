import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { ServiceRecord, ShopItem } from '../records';
import { ItemDescription } from './ItemDescription';

type Props = { serviceStore: ShopItem[] | null; service: ServiceRecord };

/** What the shop has of a service. */
export const BookingStore = ({ serviceStore, service }: Props) => (
  <View style={styles.list}>
    {serviceStore?.map((data) => (
      <Card key={data.id} style={styles.card}>
        <Touchable
          accessibilityLabel={data.name}
          onPress={() =>
            NavigationService.navigate(SCREEN_NAMES.APP_SERVICE_DETAILS, { data, service })
          }
          style={styles.row}
        >
          <Text size="large" style={styles.name}>
            {data.name}
          </Text>
          <CaretRightIcon size={20} color={COLOR_BLACK_500} />
        </Touchable>
        <ItemDescription {...data} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { paddingVertical: 4, paddingHorizontal: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  name: { flex: 1, fontWeight: '600' },
});
