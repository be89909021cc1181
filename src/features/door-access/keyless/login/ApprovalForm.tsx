import { View } from 'react-native';
import { Button } from '@/components/Button';
import type { Step } from '../../vendors/loginWindow';

type Props = { step: Step; onCancel: () => void };

export const ApprovalForm = ({ step, onCancel }: Props) => (
  <View style={{ gap: 8 }}>
    <Button size="medium" loading={step.isBusy} onPress={() => step.answer([])}>
      {step.approval}
    </Button>
    <Button isWayOut size="medium" transparent onPress={onCancel}>
      Cancel
    </Button>
  </View>
);
