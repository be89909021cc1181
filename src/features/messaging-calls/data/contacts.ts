import { onSessionEnd, type AsyncAction } from '@/core/store';
import { getChatClients, getChatContacts, getHighManagementUsers } from '../api';
import type { ListedContact } from '../records';
import { addChatContacts, selectChatContacts } from '../state';
import { getClientIdFromConversation } from './conversationNames';

const toContact = (listed: ListedContact) => ('user' in listed ? listed.user : listed);

/** The conversations of one screen load together, and ask once. Every further screen asks anew. */
const FRESH = 5000;
let teamLoadedAt = -FRESH;
onSessionEnd(() => {
  teamLoadedAt = -FRESH;
});

const loadTeam = (): AsyncAction => async (dispatch) => {
  if (performance.now() - teamLoadedAt < FRESH) return;
  const [contacts, managers] = await Promise.all([getChatContacts(), getHighManagementUsers()]);
  dispatch(addChatContacts([...contacts.data, ...managers.data].map(toContact)));
  teamLoadedAt = performance.now();
};

const loadResidents =
  (names: string[]): AsyncAction =>
  async (dispatch, getState) => {
    const known = new Set(selectChatContacts(getState()).map(({ id }) => Number(id)));
    const ids = new Set(names.map((name) => Number(getClientIdFromConversation(name))));
    const missing = [...ids].filter((id) => id && !known.has(id));
    if (missing.length === 0) return;
    const { data } = await getChatClients(missing);
    dispatch(addChatContacts(data));
  };

/** Brings everybody who is named in these conversations into the state's contacts. */
export const loadContacts =
  (names: string[]): AsyncAction =>
  async (dispatch) => {
    await Promise.all([dispatch(loadTeam()), dispatch(loadResidents(names))]);
  };
