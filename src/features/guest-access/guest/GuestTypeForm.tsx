import { useState } from 'react';
import { Button } from '@/components/Button';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { CheckItem } from '@/components/pickers/CheckItem';
import { GUEST_TYPES } from '../records';
import type { StepProps } from './step';

/** What somebody comes for. */
export function GuestTypeForm({ params: { guest, onGoBack }, goBack }: StepProps) {
  const [type, setType] = useState(guest.type);

  const finish = () => {
    onGoBack?.({ type });
    goBack();
  };

  return (
    <GuestContentContainer
      content={GUEST_TYPES.map((one) => (
        <CheckItem key={one} value={one} checked={one === type} onPress={() => setType(one)} />
      ))}
      footer={
        <Button size="large" disabled={type === guest.type} onPress={finish}>
          Done
        </Button>
      }
    />
  );
}
