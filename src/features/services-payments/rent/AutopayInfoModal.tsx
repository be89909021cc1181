import { WarningDiamondIcon } from 'phosphor-react-native/src/icons/WarningDiamond';
import { Button } from '@/components/Button';
import { QuestionCard } from '@/components/dialogs/QuestionCard';
import { COLOR_PRIMARY } from '@/components/theme/tokens';

type Props = {
  isVisible: boolean;
  dayOfTheMonth: number;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Somebody who pays automatically is about to pay by hand. */
export const AutopayInfoModal = ({ isVisible, dayOfTheMonth, onConfirm, onCancel }: Props) => (
  <QuestionCard
    isVisible={isVisible}
    onClose={onCancel}
    picture={<WarningDiamondIcon size={48} color={COLOR_PRIMARY} />}
    title="Autopay is active"
    text={`Your payments are set to be processed automatically on ${dayOfTheMonth} day of the month. If you continue, your payment will be processed immediately.`}
  >
    <Button size="medium" onPress={onConfirm}>
      Pay now
    </Button>
  </QuestionCard>
);
