import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { ROW_LINE, SPACE } from '@/components/theme/tokens';
import { useValetSettings } from '../data/useVehicles';
import { convertPriceToDecimal } from '../data/vehicle';

type Props = { buildingId: number | null; isModalOpen: boolean; onCloseModal: () => void };

/** What it costs to leave a car with the building's valets. */
export const ServicesCostModal = ({ buildingId, isModalOpen, onCloseModal }: Props) => (
  <Modal
    isVisible={isModalOpen}
    onBackButtonPress={onCloseModal}
    swipeDirection={null}
    hasScrollableContent
    accessibilityLabel="Services Cost"
    contentContainerStyle={styles.card}
  >
    <Text size="heading" accessibilityRole="header" style={styles.title}>
      Services Cost
    </Text>
    <PriceList buildingId={buildingId} />
    <Button size="medium" onPress={onCloseModal}>
      Close
    </Button>
  </Modal>
);

function PriceList({ buildingId }: Pick<Props, 'buildingId'>) {
  const { data: settings, error, reload } = useValetSettings(buildingId);

  if (!settings) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  const bands = settings.pricing.filter(({ enabled }) => enabled);
  return (
    <ScrollView style={styles.list}>
      {settings.freeForResidents && (
        <Text size="large">Residents park for free. Prices for guests:</Text>
      )}
      {bands.map(({ duration, price }, index) => (
        <View key={index} style={styles.row}>
          <Text size="large">
            {index > 0 ? bands[index - 1].duration : 0}-{duration} hours
          </Text>
          <Text size="large" style={styles.price}>
            {price === 0 ? 'Free' : `$${convertPriceToDecimal(price)}`}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.large },
  title: { fontWeight: '600', textAlign: 'center' },
  list: { flexGrow: 0, maxHeight: 300 },
  row: {
    ...ROW_LINE,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: SPACE.medium,
    paddingVertical: SPACE.medium,
  },
  price: { fontWeight: '600' },
});
