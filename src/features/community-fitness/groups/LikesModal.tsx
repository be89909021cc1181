import { ScrollView, StyleSheet, View } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { nameOf } from '@/core/utils/text';
import { Portrait } from '../Portrait';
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
          <Portrait of={author} size={36} />
          <Text size="large">{nameOf(author)}</Text>
        </View>
      ))}
    </ScrollView>
  </DialogCard>
);

const styles = StyleSheet.create({
  list: { maxHeight: 200 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
});
