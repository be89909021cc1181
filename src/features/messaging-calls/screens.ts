import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const messagingScreens = {
  ChatStartView: page(() => import('./start/ChatStartView'), 'ChatStartView'),
  ChatRooms: page(() => import('./inbox/ChatRooms'), 'ChatRooms'),
  ChatRoom: page(() => import('./room/ChatRoom'), 'ChatRoom'),
  ChatResidentProfile: page(() => import('./profile/ChatResidentProfile'), 'ChatResidentProfile'),
  AIWriter: page(() => import('./ai/AIWriter'), 'AIWriter'),
  IncomingCallScreen: page(() => import('./calls/IncomingCallScreen'), 'IncomingCallScreen'),
  CallScreen: page(() => import('./calls/CallScreen'), 'CallScreen'),
  StaffResidentsList: page(() => import('./call-log/StaffResidentsList'), 'StaffResidentsList'),
  RecentCalls: page(() => import('./call-log/RecentCalls'), 'RecentCalls'),
  OutgoingCallOptionsModal: page(() => import('./calls/CallOptionsScreen'), 'CallOptionsScreen'),
  NoInternetModal: page(() => import('./calls/NoInternetModal'), 'NoInternetModal'),
  VoicemailTranscriptionModal: page(
    () => import('./calls/VoicemailTranscriptionModal'),
    'VoicemailTranscriptionModal',
  ),
  DeescalationModal: page(() => import('./DeescalationModal'), 'DeescalationModal'),
};
