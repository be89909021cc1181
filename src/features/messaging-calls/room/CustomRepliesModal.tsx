import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Close } from '@/components/icons/controls/Close';
import { Modal } from '@/components/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300 } from '@/components/theme/tokens';
import type { ChatInbox } from '../records';

type Props = {
  isModalOpen: boolean;
  onCloseModal: () => void;
  selectReplyMessage: (message: string) => void;
  data: ChatInbox['customReplies'];
};

/** Prepared answers. One that is chosen goes into the composer, and isn't sent yet. */
export function CustomRepliesModal({ isModalOpen, onCloseModal, selectReplyMessage, data }: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible={isModalOpen}
      onBackdropPress={onCloseModal}
      onSwipeComplete={onCloseModal}
      animationIn="slideInUp"
      animationOut="slideOutDown"
      hasScrollableContent
      accessibilityLabel="Custom Replies"
      style={styles.bottom}
      contentContainerStyle={[styles.sheet, { height: Math.max(height - 250, 250) }]}
    >
      <View style={styles.head}>
        <Text size="heading" accessibilityRole="header" style={styles.title}>
          Custom Replies
        </Text>
        <Close onPress={onCloseModal} />
      </View>
      <ScrollView>
        {data.map(({ id, title, message }) => (
          <Pressable
            key={id}
            accessibilityRole="button"
            style={({ pressed }) => [styles.reply, pressed && styles.pressed]}
            onPress={() => {
              selectReplyMessage(message);
              onCloseModal();
            }}
          >
            <Text size="large" style={styles.title}>
              {title}
            </Text>
            <Text>{message}</Text>
          </Pressable>
        ))}
        {data.length === 0 && <Text style={styles.none}>There are no custom replies.</Text>}
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: {
    marginHorizontal: 0,
    padding: 0,
    borderRadius: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 20,
  },
  title: { fontWeight: '500' },
  reply: {
    gap: 4,
    padding: 20,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_300,
  },
  pressed: { opacity: 0.6 },
  none: { padding: 20, color: COLOR_BLACK_500 },
});
