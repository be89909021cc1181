import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Age } from '@/components/Age';
import { Text } from '@/components/Text';
import { nameOf } from '@/core/utils/text';
import { Portrait } from '../Portrait';
import type { GroupPost } from '../records';

type Props = { post: GroupPost; children?: ReactNode };

/** Who has written a post, and when. */
export const PostHead = ({ post, children }: Props) => (
  <View style={styles.row}>
    <Portrait of={post.author} size={40} />
    <Text style={styles.name}>{nameOf(post.author)}</Text>
    <Age isStrict since={post.createdAt} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontWeight: '600' },
});
