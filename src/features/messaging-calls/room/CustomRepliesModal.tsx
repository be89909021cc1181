import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { ChatInbox } from '../records';

type Props = {
  isModalOpen: boolean;
  onCloseModal: () => void;
  selectReplyMessage: (message: string) => void;
  /** Undefined as long as they load. */
  data: ChatInbox['customReplies'] | undefined;
};

/** How far from the top of the window the sheet begins, where there is room. */
const TOP = 250;

/** Prepared answers. One that is chosen goes into the composer, and isn't sent yet. */
export function CustomRepliesModal({ isModalOpen, onCloseModal, selectReplyMessage, data }: Props) {
  const { height } = useWindowDimensions();
  return (
    <DialogCard
      isSheet
      isVisible={isModalOpen}
      onClose={onCloseModal}
      title="Custom Replies"
      share={Math.max(0.5, 1 - TOP / height)}
      hasScrollableContent
    >
      <ScrollView>
        {data?.map(({ id, title, message }) => (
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
        {!data?.length && (
          <Text style={styles.none}>
            {data ? 'There are no custom replies.' : 'The custom replies are still loading.'}
          </Text>
        )}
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
