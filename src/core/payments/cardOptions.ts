import type { CardSummary } from '@/core/session/records';

export type CardChoice = 'old' | 'new';

/** The cards to choose from where something is paid: the saved one, if there is one, or another. */
export const cardOptions = (card: CardSummary | null) => [
  ...(card?.last4
    ? [{ id: 0, label: `Saved Card XXXX-XXXX-XXXX-${card.last4}`, value: 'old' as CardChoice }]
    : []),
  { id: 1, label: 'Add New Debit/Credit Card', value: 'new' as CardChoice },
];
