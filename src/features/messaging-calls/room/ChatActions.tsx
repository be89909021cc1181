import { ChatTextIcon } from 'phosphor-react-native/src/icons/ChatText';
import { PlusCircleIcon } from 'phosphor-react-native/src/icons/PlusCircle';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  COLOR_BLUE_500,
  COLOR_GREEN_300,
  COLOR_GREEN_700,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAwaitedPhotos } from '@/core/forms/awaitedPhotos';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { Picture } from '@/platform/photos';
import { ImproveWithAIButton } from '../ai/ImproveWithAIButton';
import type { ChatInbox } from '../records';
import { CustomRepliesModal } from './CustomRepliesModal';
import { SwitchWithText } from './SwitchWithText';

/** How a text of the staff goes out. */
export const MessageType = { SMS: 'sms', CHAT: 'chat' } as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

type Props = {
  currentText: string;
  changeCurrentText: (text: string) => void;
  onSend: (photo: Picture, isLost?: boolean) => void;
  lastMessage: string;
  /** The team's prepared answers, once they are known. */
  replies: ChatInbox['customReplies'] | undefined;
  /** Unless the conversation knows one way only. */
  canSendSMS: boolean;
  typeOfMessage: MessageType;
  setTypeOfMessage: (type: MessageType) => void;
};

const ENOUGH_FOR_AI = 20;

/** The tools under the composer. Residents only attach photos. */
export function ChatActions(props: Props) {
  const { currentText, changeCurrentText, onSend, lastMessage, replies } = props;
  const { canSendSMS, typeOfMessage, setTypeOfMessage } = props;
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const { allFeedFlags } = useAppSelector(selectBuildingFeedFlags);
  const isPhotoAwaited = useAwaitedPhotos().length > 0;
  const [isChoosingPhoto, setIsChoosingPhoto] = useState(false);
  const [isChoosingReply, setIsChoosingReply] = useState(false);

  return (
    <View style={styles.row}>
      <Touchable
        accessibilityLabel="Attach a photo"
        style={styles.button}
        onPress={() => setIsChoosingPhoto(true)}
      >
        {isPhotoAwaited ? (
          <ActivityIndicator accessibilityLabel="Loading" color={COLOR_BLACK_600} />
        ) : (
          <PlusCircleIcon size={26} color={COLOR_BLACK_600} />
        )}
      </Touchable>
      {!isResident && (
        <View style={styles.group}>
          {allFeedFlags?.aiWriterAvailable && (
            <ImproveWithAIButton
              currentText={currentText}
              changeCurrentText={changeCurrentText}
              lastMessage={lastMessage}
              isDisabled={currentText.length < ENOUGH_FOR_AI}
            />
          )}
          <Touchable
            accessibilityLabel="Custom replies"
            style={styles.button}
            onPress={() => setIsChoosingReply(true)}
          >
            <ChatTextIcon size={24} color={COLOR_BLACK_600} />
          </Touchable>
        </View>
      )}
      {canSendSMS && (
        <View role="radiogroup" aria-label="Send messages as" style={styles.group}>
          <Text size="caption">Send messages as</Text>
          <SwitchWithText
            switchText="SMS"
            switchTextStyle={styles.sms}
            switchBackgroundColor={COLOR_GREEN_300}
            value={typeOfMessage === MessageType.SMS}
            onSwitch={() => setTypeOfMessage(MessageType.SMS)}
          />
          <SwitchWithText
            switchText="CHAT"
            switchTextStyle={styles.chat}
            switchBackgroundColor={COLOR_BLUE_500}
            value={typeOfMessage === MessageType.CHAT}
            onSwitch={() => setTypeOfMessage(MessageType.CHAT)}
          />
        </View>
      )}
      <PhotoSheet
        isVisible={isChoosingPhoto}
        onClose={() => setIsChoosingPhoto(false)}
        onPhoto={onSend}
        size={600}
      />
      <CustomRepliesModal
        isModalOpen={isChoosingReply}
        onCloseModal={() => setIsChoosingReply(false)}
        selectReplyMessage={changeCurrentText}
        data={replies}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingHorizontal: 8,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  group: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
  },
  sms: { color: COLOR_GREEN_700 },
  chat: { color: COLOR_BASE_WHITE },
});
