import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { Link } from '@/components/Link';
import { LinkedText } from '@/components/LinkedText';
import { CardField } from '@/components/payments/CardField';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_300,
  COLOR_BLACK_500,
  COLOR_BLUE_500,
  COLOR_GREY_100,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { config } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { CardSummary } from '@/core/session/records';
import { SavedCard } from './SavedCard';
import { useNewCard } from './useNewCard';

type Props = {
  /** What is paid with the card, and its price. */
  purchase?: string;
  cardData: CardSummary | null;
  /** A new card is entered in place of the saved one. */
  isEditMode: boolean;
  handleEdit: (isEditMode: boolean) => void;
  /** Gets the token of a new card, or nothing for the saved one. */
  handleSubmit: (token?: string) => Promise<unknown>;
  isSubmitting?: boolean;
  /** The resident's account, where the card can be changed. */
  accountDetails?: boolean;
  /** Tells people without a card why they should enter one. */
  isCardMissing?: boolean;
};

const NOTICE = `We’ve noticed that you don’t have a credit card on file. Please take a moment to enter your credit card information below. We only charge your credit card after the service is booked, confirmed, and completed. Email ${config.SUPPORT_EMAIL} for any questions.`;

/** The saved card, or the entry of a new one. */
export function CreditCardComponent({
  purchase,
  cardData,
  isEditMode,
  handleEdit,
  handleSubmit,
  isSubmitting = false,
  accountDetails = false,
  isCardMissing = false,
}: Props) {
  const newCard = useNewCard(handleSubmit);
  const isBusy = isSubmitting || newCard.isSubmitting;

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      {!accountDetails && isCardMissing && (
        <LinkedText size="caption" style={styles.notice} linkStyle={styles.link}>
          {NOTICE}
        </LinkedText>
      )}
      {purchase ? <Text size="heading">{purchase}</Text> : null}
      <Card style={styles.card}>
        {cardData && !isEditMode ? (
          <SavedCard card={cardData} />
        ) : (
          <>
            <Text>Add information about your new credit card</Text>
            <CardField onChange={newCard.change} isDisabled={isBusy} />
          </>
        )}
      </Card>
      {isEditMode && (
        <Button size="large" loading={isBusy} disabled={!newCard.canAdd} onPress={newCard.add}>
          Add card
        </Button>
      )}
      {isEditMode && accountDetails && (
        <Button light size="large" loading={isBusy} onPress={() => handleEdit(false)}>
          Cancel
        </Button>
      )}
      {!isEditMode && (
        <Button
          size="large"
          loading={isBusy}
          onPress={() => (accountDetails ? handleEdit(true) : void handleSubmit())}
        >
          {accountDetails ? 'Edit' : 'Use this card'}
        </Button>
      )}
      {/* Its room stays when there is no error. */}
      <View>
        {newCard.error ? (
          <Text size="caption" accessibilityRole="alert" style={styles.error}>
            {newCard.error}
          </Text>
        ) : null}
      </View>
      {!accountDetails && !isCardMissing && cardData && !isEditMode && (
        <Link
          textStyle={styles.hint}
          onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_BILLING_DETAILS)}
        >
          {'Change this card in "Billing details"'}
        </Link>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_100 },
  content: { gap: 10, padding: 15, paddingVertical: 24 },
  notice: { marginBottom: 8, textAlign: 'center', color: COLOR_BLACK_500 },
  link: { color: COLOR_BLUE_500 },
  card: { marginBottom: 10, borderRadius: 12, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)' },
  error: { textAlign: 'center', color: COLOR_RED_500 },
  hint: { textAlign: 'center', color: COLOR_BLACK_300 },
});
