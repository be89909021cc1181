import { useState } from 'react';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { dial } from '../data/dial';
import type { CallClientData } from '../records';
import { selectIsMtPhoneAvailable } from '../state';
import { OutgoingCallOptionsModal } from './OutgoingCallOptionsModal';

/** A resident's client record, as far as a call needs it. */
type CalledResident = {
  id?: number | null;
  firstName: string;
  lastName: string;
  avatar?: string | null;
  phone?: number | string | null;
};

/**
 * What every phone button beside a resident does. `callOptions` goes anywhere into the same screen:
 *
 *   const { callResident, callOptions } = useResidentCall();
 *   <Button onPress={() => callResident(request.clientId)} />
 *   {callOptions}
 */
export function useResidentCall() {
  const { maintenanceCallAvailable } = useAppSelector(selectBuildingFeedFlags);
  const isMtPhoneAvailable = useAppSelector(selectIsMtPhoneAvailable);
  const [clientData, setClientData] = useState<CallClientData>();
  const [isVisible, setIsVisible] = useState(false);

  const callResident = (resident: CalledResident | null | undefined) => {
    if (!resident?.id) {
      showMessage({ type: 'warning', message: 'Phone number is not available' });
      return;
    }
    const { id, avatar, phone } = resident;
    if (!maintenanceCallAvailable || !isMtPhoneAvailable) {
      dial(phone);
      return;
    }
    setClientData({
      clientId: id,
      clientName: nameOf(resident),
      clientAvatar: avatar ?? undefined,
      clientPhone: phone ? String(phone) : undefined,
    });
    setIsVisible(true);
  };

  const callOptions = (
    <OutgoingCallOptionsModal
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      clientData={clientData}
    />
  );
  return { callResident, callOptions };
}
