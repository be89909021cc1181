import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { showMessage } from '@/core/flashMessage';
import { leave } from '@/core/navigation';
import { unlessDone } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { cancelEvent, deleteEvent } from '../api/events';
import { askForEvent } from '../data/loadEvent';
import type { EventRecord } from '../records';
import { deleteEventFromList, setCanceled } from '../state/events';
import { CancelPaidEventModal } from './CancelPaidEventModal';

type Action = 'cancel' | 'delete';

const DONE = {
  cancel: 'The event was successfully canceled',
  delete: 'The event has been successfully deleted',
};

/** What the building's team does with an event, and the questions that come first. */
export function useEventActions({ id, name, cost }: EventRecord) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [action, setAction] = useState<Action>('cancel');
  const [isAsking, setIsAsking] = useState(false);

  const { submit, isSubmitting } = useSubmit(async (refund?: boolean) => {
    setIsAsking(false);
    if (action === 'delete') {
      await deleteEvent(id, refund).catch(
        unlessDone(async () => !(await dispatch(askForEvent(id)))),
      );
      dispatch(deleteEventFromList(id));
      leave(navigation);
    } else {
      const isCanceled = async () => Boolean((await dispatch(askForEvent(id)))?.canceled);
      await cancelEvent(id, refund).catch(unlessDone(isCanceled));
      dispatch(setCanceled(id, true));
    }
    showMessage({ type: 'success', message: DONE[action] });
  });

  const close = () => setIsAsking(false);
  return {
    /** What is being done at present. */
    running: isSubmitting ? action : undefined,
    ask(next: Action) {
      setAction(next);
      setIsAsking(true);
    },
    questions: (
      <>
        <ConfirmationModal
          isVisible={isAsking && !cost}
          headerText="Are you sure?"
          contentText={`Are you sure you want to ${action} this event?`}
          confirmButtonText="Yes"
          onConfirm={() => void submit()}
          onCancel={close}
        />
        <CancelPaidEventModal
          isVisible={isAsking && cost > 0}
          eventName={name}
          type={action}
          onSubmit={(refund) => void submit(refund)}
          onClose={close}
        />
      </>
    ),
  };
}
