import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardFrame } from '@/components/forms/KeyboardFrame';
import { ImagesGallery } from '@/components/gallery/ImagesGallery';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import { useMaintenanceRequest } from '@/features/maintenance-requests/data/useMaintenanceRequest';
import { isCallStatus } from '../CallStatusIcon';
import {
  getClientIdFromConversation,
  getRequestIdFromConversation,
} from '../data/conversationNames';
import { deescalate } from '../data/deescalate';
import { useCustomInbox } from '../data/useCustomInbox';
import { MessageList } from './MessageList';
import type { MessageActions } from './MessageRow';
import { RoomNotices } from './RoomNotices';
import { Toolbar } from './Toolbar';
import { useConversationUser, useReadMark, useResident } from './useOpenRoom';
import { useRoomMessages } from './useRoomMessages';
import { useSending } from './useSending';
import { WorkOrderCard } from './WorkOrderCard';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChatRoom: { conversationUniqueName: string };
  }
}

const ALARM_HAS_ENDED =
  'Maintenance request has been created. This ends the emergency alarm: please make sure that somebody is assigned now.';
const STILL_AN_EMERGENCY =
  'Maintenance request has been created, but the voicemail is still marked as an emergency. Please set it as non-emergency.';

export function ChatRoom({ route, navigation }: ScreenProps<'ChatRoom'>) {
  const name = route.params.conversationUniqueName;
  const dispatch = useAppDispatch();
  const [picture, setPicture] = useState('');

  const { data: request } = useMaintenanceRequest(getRequestIdFromConversation(name));
  const resident = useResident(name);
  const buildingId = idOf(request?.buildingId) ?? resident?.buildingId;
  const room = useRoomMessages(name);
  const isShown = !room.isLoading && !room.error;
  const { sendText, sendSms, sendPicture, resend } = useSending(name, room, buildingId);
  useCustomInbox();
  useConversationUser(name, resident, request);
  useReadMark(name, isShown);

  const actions: MessageActions = {
    onResend: resend,
    onImagePress: setPicture,
    onAvatarPress: (chatId) => navigation.push(SCREEN_NAMES.APP_CHAT_RESIDENT_PROFILE, { chatId }),
    onDeescalation: (id) =>
      navigation.navigate(SCREEN_NAMES.APP_DEESCALATION_MODAL, {
        async deescalationCallBack() {
          await dispatch(deescalate(id));
          showMessage({ type: 'success', message: 'Message set as non-emergency' });
        },
      }),
    onNewRequest: (id) =>
      navigation.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
        viewMode: 'default',
        messageId: id,
        onGoBack: () =>
          dispatch(deescalate(id)).then(
            () => showMessage({ type: 'warning', message: ALARM_HAS_ENDED }),
            () => showMessage({ type: 'warning', message: STILL_AN_EMERGENCY }),
          ),
      }),
  };
  // Neither a colleague's nor what was spoken in a call.
  const residentsLast = room.messages.find(
    ({ user, text, messageStatus }) =>
      user._id === getClientIdFromConversation(name) &&
      text.trim() !== '' &&
      !isCallStatus(messageStatus),
  );

  return (
    <KeyboardFrame style={styles.room}>
      {request && <WorkOrderCard request={request} />}
      {room.error ? (
        <LoadFailure error={room.error} onRetry={room.reload} />
      ) : room.isLoading ? (
        <Loading />
      ) : (
        <>
          <MessageList room={room} actions={actions} />
          <Toolbar
            name={name}
            buildingId={buildingId}
            lastMessage={residentsLast?.text ?? ''}
            isLastSMS={residentsLast?.isSMS === true}
            onSendText={sendText}
            onSendSms={sendSms}
            onSendPicture={sendPicture}
          />
          <RoomNotices name={name} messages={room.messages} />
        </>
      )}
      <ImagesGallery
        images={[{ id: picture, image: picture }]}
        isModalOpen={picture !== ''}
        onCloseModal={() => setPicture('')}
      />
    </KeyboardFrame>
  );
}

const styles = StyleSheet.create({ room: { backgroundColor: '#ffffff' } });
