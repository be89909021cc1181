import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import {
  NavigationService,
  nextStep,
  SCREEN_NAMES,
  type ScreenNavigation,
} from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { useLatest } from '@/core/requests/useLatest';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getRequestIdFromConversation } from './conversationNames';
import { joinConversation } from './joinConversation';

/**
 * Opens the chat about a maintenance request:
 *
 *   const { openRequestChat, openingId } = useRequestChat();
 *   openRequestChat(request.id, request.clientId.userId)
 *
 * The second one is the resident's account id. `openingId` is the request whose chat is on its way:
 * of several, the one that was pressed last. A failure shows as a warning. Staff and managers find
 * their conversations below the room; with `replaces` the room takes the place of this screen.
 */
export function useRequestChat({ replaces = false } = {}) {
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const [openingId, setOpeningId] = useState<number | null>(null);
  const onlyLatest = useLatest();

  const open = async (conversationUniqueName: string) => {
    // Whoever has gone elsewhere meanwhile stays there.
    if (!navigation.isFocused()) return;
    if (replaces) {
      navigation.replace(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName });
      return;
    }
    if (!isResident) {
      // The request below, half written, stays.
      NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOMS);
      await nextStep();
    }
    NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName });
  };

  const openRequestChat = (requestId: number, residentId: number) => {
    const isBack = NavigationService.goBackTo(
      SCREEN_NAMES.APP_CHAT_ROOM,
      (room) => getRequestIdFromConversation(room.conversationUniqueName) === requestId,
    );
    if (isBack) return;
    setOpeningId(requestId);
    hideMessage();
    return onlyLatest(
      () =>
        dispatch(joinConversation({ teamType: 'MTRQ', conversationUserId: residentId, requestId })),
      (name) => {
        setOpeningId(null);
        void open(name);
      },
      (failure) => {
        setOpeningId(null);
        showMessage({ type: 'warning', message: failureText(failure) });
      },
    );
  };

  return { openRequestChat, openingId };
}
