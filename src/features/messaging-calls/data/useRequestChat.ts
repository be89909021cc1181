import { useNavigation } from '@react-navigation/native';
import {
  NavigationService,
  nextStep,
  SCREEN_NAMES,
  type ScreenNavigation,
} from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { joinConversation } from './joinConversation';

/**
 * Opens the chat about a maintenance request:
 *
 *   const { openRequestChat, isOpening } = useRequestChat();
 *   openRequestChat(request.id, request.clientId.userId)
 *
 * The second one is the resident's account id. A failure shows as a warning. Staff and managers find
 * their conversations below the room; with `replaces` the room takes the place of this screen.
 */
export function useRequestChat({ replaces = false } = {}) {
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();
  const isResident = useAppSelector(selectUserRole) === 'Client';

  const { submit, isSubmitting } = useSubmit(async (requestId: number, residentId: number) => {
    const conversationUniqueName = await dispatch(
      joinConversation({ teamType: 'MTRQ', conversationUserId: residentId, requestId }),
    );
    // Whoever has gone elsewhere meanwhile stays there.
    if (!navigation.isFocused()) return;
    if (replaces) {
      navigation.replace(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName });
      return;
    }
    if (!isResident) {
      NavigationService.navigate(SCREEN_NAMES.APP_CHAT_ROOMS);
      await nextStep();
    }
    NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName });
  });

  return { openRequestChat: submit, isOpening: isSubmitting };
}
