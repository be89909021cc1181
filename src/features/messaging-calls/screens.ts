import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const messagingScreens = {
  ChatStartView: null,
  ChatRooms: null,
  ChatRoom: page(() => import('./room/ChatRoom'), 'ChatRoom'),
  ChatResidentProfile: null,
  AIWriter: null,
  IncomingCallScreen: null,
  CallScreen: null,
  StaffResidentsList: null,
  RecentCalls: null,
  OutgoingCallOptionsModal: null,
  NoInternetModal: null,
  VoicemailTranscriptionModal: null,
  DeescalationModal: page(() => import('./DeescalationModal'), 'DeescalationModal'),
};
