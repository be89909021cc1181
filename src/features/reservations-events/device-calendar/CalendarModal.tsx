import { Button } from '@/components/Button';
import { QuestionCard } from '@/components/dialogs/QuestionCard';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  addToCalendar: () => void;
  /** Runs once when the question has gone. On an iPhone the calendar would open beneath it. */
  onClosed?: () => void;
};

export const CalendarModal = ({ addToCalendar, ...dialog }: Props) => (
  <QuestionCard
    {...dialog}
    isImportant
    title="Would you like to add the event to your calendar?"
    closeText="Close"
  >
    <Button size="medium" onPress={addToCalendar}>
      Add to calendar
    </Button>
  </QuestionCard>
);
