import { ScrollView, StyleSheet } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { ChatInbox } from '../records';

type Props = {
  isModalOpen: boolean;
  onCloseModal: () => void;
  selectReplyMessage: (message: string) => void;
  data: ChatInbox['customReplies'];
};

/** Prepared answers. One that is chosen goes into the composer, and isn't sent yet. */
export function CustomRepliesModal({ isModalOpen, onCloseModal, selectReplyMessage, data }: Props) {
  return (
    <DialogCard
      isSheet
      isVisible={isModalOpen}
      onClose={onCloseModal}
      title="Custom Replies"
      share={0.6}
      hasScrollableContent
    >
      <ScrollView>
        {data.map(({ id, title, message }) => (
          <Touchable
            key={id}
            style={styles.reply}
            onPress={() => {
              selectReplyMessage(message);
              onCloseModal();
            }}
          >
            <Text size="large" style={styles.title}>
              {title}
            </Text>
            <Text>{message}</Text>
          </Touchable>
        ))}
        {data.length === 0 && <Text style={styles.none}>There are no custom replies.</Text>}
      </ScrollView>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  title: { fontWeight: '500' },
  reply: {
    gap: 4,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_300,
  },
  none: { paddingVertical: 20, color: COLOR_BLACK_500 },
});
