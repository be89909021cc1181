import { View } from 'react-native';
import { CardField } from '@/components/payments/CardField';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { cardOptions, type CardChoice } from '@/core/payments/cardOptions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';

type Props = {
  choice?: CardChoice;
  onChoose: (choice: CardChoice) => void;
  /** Told whether a new card is there to its last digit. */
  onEntry: (isComplete: boolean) => void;
};

/** The saved card, or another one that is typed in here. */
export function PaymentMethod({ choice, onChoose, onEntry }: Props) {
  const options = cardOptions(useAppSelector(selectCreditCardData));
  return (
    <View>
      <Text
        accessibilityRole="header"
        size="heading"
        style={{ fontWeight: '600', marginBottom: 8 }}
      >
        Payment Method
      </Text>
      <MultiChoiceList
        data={options}
        selectedOptions={options.filter(({ value }) => value === choice)}
        onSelectCallback={([{ value }]) => onChoose(value)}
      />
      {choice === 'new' && <CardField onChange={({ isComplete }) => onEntry(isComplete)} />}
    </View>
  );
}
