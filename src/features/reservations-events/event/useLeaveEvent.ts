import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { unlessDone } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { leaveEvent } from '../api/events';
import { askForEvent } from '../data/loadEvent';
import { setGoing } from '../state/events';

/** Takes a resident off the list of a free event, after a question. */
export function useLeaveEvent(id: number) {
  const dispatch = useAppDispatch();
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);

  const { submit, isSubmitting } = useSubmit(async () => {
    try {
      await leaveEvent(id).catch(unlessDone(async () => !(await dispatch(askForEvent(id)))?.going));
      dispatch(setGoing(id, false));
      showMessage({ type: 'warning', message: 'Booking canceled' });
    } finally {
      close();
    }
  });

  return {
    ask: () => setIsAsking(true),
    dialog: {
      isVisible: isAsking,
      isBusy: isSubmitting,
      onClose: close,
      onConfirm: () => void submit(),
    },
  };
}
