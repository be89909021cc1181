import type { AsyncAction } from '@/core/store';
import { createOrJoinConversation, type ConversationRequest } from '../api';
import { addConversations } from '../state';
import { TwilioService } from './TwilioService';

/** Creates the conversation, or joins it when it exists. Results in the name that opens its room. */
export const joinConversation =
  (wanted: ConversationRequest): AsyncAction<string> =>
  async (dispatch) => {
    const answer = await createOrJoinConversation(wanted);
    const conversation = TwilioService.getInstance().parseConversation(answer);
    dispatch(addConversations([conversation]));
    return answer.data.friendlyName;
  };
