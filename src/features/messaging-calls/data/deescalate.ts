import { selectBuildingIdFromSession } from '@/core/building/state';
import { unlessDone, whenRefused } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import type { AsyncAction } from '@/core/store';
import { deescalateMessage } from '../api';
import { addConversations, setIsEmergencyEscalation } from '../state';
import { getConversationEmergencyData } from './chatMirror';
import { getConversationsClient } from './conversationsClient';
import { TwilioService } from './TwilioService';

const loadSubscribedConversations = (): AsyncAction => async (dispatch) => {
  const { items } = await (await getConversationsClient()).getSubscribedConversations();
  dispatch(addConversations(TwilioService.getInstance().parseConversations(items)));
};

const loadEmergencyFlag = (): AsyncAction => async (dispatch, getState) => {
  const buildingId = selectBuildingIdFromSession(getState());
  if (buildingId === null) return;
  const names = await getConversationEmergencyData(buildingId);
  dispatch(setIsEmergencyEscalation(names.length > 0));
};

/** Ends the emergency that a voicemail has raised. Rejects only when the server refuses. */
export const deescalate =
  (messageId: string): AsyncAction =>
  async (dispatch) => {
    // It can't end twice: after a lost answer the server is just asked again.
    const end = () => deescalateMessage(messageId);
    await end().catch(unlessDone(end)).catch(whenRefused('Failed to deescalate message'));
    followUp('The conversations', () => dispatch(loadSubscribedConversations()));
    followUp('The emergencies', () => dispatch(loadEmergencyFlag()));
  };
