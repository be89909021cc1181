import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { followUp } from '@/core/requests/followUp';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store';
import { idOf, residentOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { appState } from '@/platform/appState';
import { loadContacts } from '../data/contacts';
import {
  getChatTypeFromConversation,
  getClientIdFromConversation,
} from '../data/conversationNames';
import { selectPeople } from '../data/enrichConversation';
import { markAsRead } from '../data/markAsRead';
import type { ChatContact, ConversationUser } from '../records';
import {
  removeConversationUser,
  selectConversationUser,
  selectUnreadConversationIds,
  setConversationUser,
} from '../state';

/** The resident's contact, loaded if need be. */
export function useResident(name: string): ChatContact | undefined {
  const dispatch = useAppDispatch();
  useBackgroundLoad({
    key: name,
    load: () => dispatch(loadContacts([name])),
  });
  return useAppSelector((state) =>
    selectPeople(state).getResidentContact(getClientIdFromConversation(name)),
  );
}

/** A call reaches a resident by the id of the client record, which a contact keeps beside its own. */
function toClientData(contact?: ChatContact, request?: MaintenanceRequestRecord) {
  const resident = request && residentOf(request);
  if (resident) return { ...resident, buildingId: idOf(request?.buildingId) };
  if (!contact?.clientId) return undefined;
  const { id: userId, clientId, phone, ...person } = contact;
  return { ...person, id: clientId, userId, phone: phone ? Number(phone) : null };
}

/** Tells the rest of the app whose room is open: the header, and the button for a call. */
export function useConversationUser(
  name: string,
  contact: ChatContact | undefined,
  request: MaintenanceRequestRecord | undefined,
) {
  const { dispatch, getState } = useStore<RootState>();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const user: ConversationUser = {
      name: getChatTypeFromConversation(name),
      conversationName: name,
      clientData: toClientData(contact, request),
    };
    dispatch(setConversationUser(user));
  }, [dispatch, isFocused, name, contact, request]);
  useEffect(
    () => () => {
      // The room below may have come to the front already.
      const open = selectConversationUser(getState());
      if (open?.conversationName === name) dispatch(removeConversationUser());
    },
    [dispatch, getState, name],
  );
}

/** Whoever sees the messages has read them, also those that come later. */
export function useReadMark(name: string, isShown: boolean) {
  const dispatch = useAppDispatch();
  const isUnread = useAppSelector(selectUnreadConversationIds).includes(name);
  const isFocused = useIsFocused();
  const isActive = useSyncExternalStore(appState.onChange, appState.current) === 'active';
  const isDue = isUnread && isShown && isFocused && isActive;

  useEffect(() => {
    if (!isDue) return;
    followUp('The conversation could not be marked as read', () => dispatch(markAsRead(name)));
  }, [dispatch, isDue, name]);
}
