import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { getAvatarLink } from '@/core/links/fileLinks';
import { nameOf } from '../people';
import type { GroupLike } from '../records';

type Props = { data: GroupLike[]; isModalVisible: boolean; onCloseModal: () => void };

/** Who likes a post or a comment. */
export const LikesModal = ({ data, isModalVisible, onCloseModal }: Props) => (
  <DialogCard
    title="Likes"
    isSheet
    hasScrollableContent
    isVisible={isModalVisible}
    onClose={onCloseModal}
  >
    <ScrollView style={styles.list}>
      {data.map(({ author }) => (
        <View key={author?.email} style={styles.row}>
          <Avatar uri={getAvatarLink(author?.avatar || 'avatar.png')} style={styles.avatar} />
          <Text size="large">{nameOf(author)}</Text>
        </View>
      ))}
    </ScrollView>
  </DialogCard>
);

const styles = StyleSheet.create({
  list: { maxHeight: 200 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  avatar: { width: 36, height: 36, borderRadius: 18, borderWidth: 0 },
});
