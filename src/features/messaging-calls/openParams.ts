import type { VoiceCall, VoiceCallInvite } from '@/platform/voice';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_CHAT_RESIDENT_PROFILE: { chatId: string };
    ChatAIWriter: { currentText: string; lastMessage: string; onGoBack: (text: string) => void };
    APP_INCOMING_CALL_SCREEN: { callInvite: VoiceCallInvite; clientPhone: string };
    APP_CALL_SCREEN: {
      /** Without a call the screen places one. */
      call?: VoiceCall;
      clientId?: number;
      clientName?: string;
      clientAvatar?: string;
      clientPhone?: string;
      buildingName?: string;
    };
    APP_VOICEMAIL_TRANSCRIPTION_MODAL: { url: string };
  }
}
