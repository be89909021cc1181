import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { isOstrevin } from '@/core/config';
import { getServiceImageLink } from '@/core/links/fileLinks';
import { openServicePage } from '@/core/links/openServicePage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { BookingTypeRecord } from '@/features/services-payments/records';
import type { HomePageWidgetEntry } from '../../records';
import { getServiceIcon } from '../../serviceIcons';
import { widgetBrand } from '../brand';
import { byPosition } from '../byPosition';
import { Card, CardRow, PictureCard } from '../cards';

const open = (service: BookingTypeRecord) =>
  service.link
    ? openServicePage({ link: service.link, name: service.name })
    : NavigationService.navigate(SCREEN_NAMES.APP_BOOKING, { service });

/** What can be booked in the building, or on a service's own page. */
export const Services = ({ data }: { data: HomePageWidgetEntry<BookingTypeRecord>[] }) => (
  <CardRow>
    {byPosition(data).map((service) => {
      const card = { onPress: () => open(service), style: styles.card };
      return isOstrevin() ? (
        <PictureCard key={service.id} uri={getServiceImageLink(service.image)} {...card}>
          <Content service={service} color={COLOR_BASE_WHITE} />
        </PictureCard>
      ) : (
        <Card key={service.id} {...card}>
          <Content service={service} color={COLOR_BLACK_800} />
        </Card>
      );
    })}
  </CardRow>
);

const Content = ({ service, color }: { service: BookingTypeRecord; color: string }) => (
  <View style={[styles.content, isOstrevin() && styles.brandContent]}>
    <View style={styles.top}>
      {widgetBrand().useServiceIcons && getServiceIcon(service.icon)}
      <Text numberOfLines={isOstrevin() ? 5 : 3} style={[styles.name, { color }]}>
        {service.name}
      </Text>
    </View>
    <View style={styles.action}>
      <Text style={[styles.actionText, { color }]}>Request Service</Text>
      <CaretRightIcon size={12} color={color} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { width: 155, minHeight: 140 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 8, padding: 15 },
  brandContent: { paddingVertical: 12, paddingHorizontal: 8 },
  top: { gap: 4 },
  name: { lineHeight: 16, fontWeight: '500' },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  actionText: { fontSize: 12 },
});
