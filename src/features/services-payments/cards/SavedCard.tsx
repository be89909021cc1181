import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BLACK_500 } from '@/components/theme/tokens';
import type { CardSummary } from '@/core/session/records';

/** What the server knows of the saved card. */
export const SavedCard = ({ card }: { card: CardSummary }) => (
  <View style={styles.card}>
    <Fact label="Card Number" value={`**** **** **** ${card.last4}`} />
    <View style={styles.row}>
      <Fact
        label="Expiry Date"
        value={`${String(card.exp_month).padStart(2, '0')}/${card.exp_year}`}
      />
      <Fact label="CVC Check" value={card.cvc_check?.toUpperCase() || '-'} />
    </View>
    <Fact label="Card Brand" value={card.brand} />
  </View>
);

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text size="large" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 16 },
  row: { flexDirection: 'row', gap: 16 },
  fact: { flexGrow: 1 },
  label: { color: COLOR_BLACK_500 },
  value: { fontWeight: '600', color: COLOR_BASE_BLACK },
});
