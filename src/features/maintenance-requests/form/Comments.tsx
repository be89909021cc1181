import { useContext, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Age } from '@/components/Age';
import { ShowField } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_GREY_200, RADIUS } from '@/components/theme/tokens';
import type { MaintenanceComment } from '../records';

type Props = {
  comments?: MaintenanceComment[] | null;
  /** One was written here: it comes into sight. */
  hasNew: boolean;
};

/** What the resident and the team have written about a request, the newest first. */
export function Comments({ comments, hasNew }: Props) {
  const showField = useContext(ShowField);
  const list = useRef<ComponentRef<typeof View>>(null);
  const written = (comments ?? []).filter(({ author }) => author !== 'system');
  if (written.length === 0) return null;
  return (
    <View ref={list} onLayout={() => hasNew && showField(list.current)} style={styles.comments}>
      <Text size="heading" accessibilityRole="header">
        Comments
      </Text>
      {written.map(({ id, author, createdAt, message }) => (
        <View key={id} testID="comment" style={styles.comment}>
          <View style={styles.head}>
            <Text size="body" style={styles.author}>
              {author}
            </Text>
            <Age isStrict since={createdAt} />
          </View>
          <Text size="body">{message}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  comments: { gap: 8, paddingTop: 24 },
  comment: { gap: 4, padding: 12, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_200 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  author: { flexShrink: 1, fontWeight: '600' },
});
