import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { nameOf } from '@/core/utils/text';
import { exactAge } from '../ages';
import { Portrait } from '../Portrait';
import type { GroupPost } from '../records';

type Props = { post: GroupPost; children?: ReactNode };

/** Who has written a post, and when. */
export const PostHead = ({ post, children }: Props) => (
  <View style={styles.row}>
    <Portrait of={post.author} size={40} />
    <Text style={styles.name}>{nameOf(post.author)}</Text>
    <Text size="caption" style={styles.faded}>
      {exactAge(post.createdAt)}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontWeight: '600' },
  faded: { color: COLOR_BLACK_500 },
});
