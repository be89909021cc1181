import { Button } from '@/components/Button';
import { QuestionCard } from '@/components/dialogs/QuestionCard';
import { showMessage } from '@/core/flashMessage';
import { calendar } from '@/platform/calendar';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Runs once when the notice has gone. */
  onClosed?: () => void;
};

export function CalendarPermissionModal(dialog: Props) {
  const openSettings = async () => {
    try {
      await calendar.openSettings();
    } catch (failure) {
      console.error('Error: ', failure);
      showMessage({ type: 'warning', message: 'Unable to open settings' });
    }
  };

  return (
    <QuestionCard
      {...dialog}
      isImportant
      title="Permission needed"
      text="Calendar permission is required. Please grant full access in your device settings."
    >
      <Button size="medium" onPress={() => void openSettings()}>
        Go to Settings
      </Button>
    </QuestionCard>
  );
}
