import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getCustomInbox } from '../api';
import { selectCustomInboxName, setCustomInboxName } from '../state';

/** The name of the inbox that a building has made for itself; null until it is known. */
export function useCustomInbox() {
  const dispatch = useAppDispatch();
  const { customInboxAvailable } = useAppSelector(selectBuildingFeedFlags);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  useBackgroundLoad({
    key: customInboxAvailable ? buildingId : null,
    load: getCustomInbox,
    onAnswer: ({ data }) => dispatch(setCustomInboxName(data.inbox?.name ?? 'Custom Inbox')),
  });
  return useAppSelector(selectCustomInboxName);
}
