import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import type { GroupPost } from '../records';
import { hasManyLines, splitLongMessages } from './splitLongMessages';
import { useGroupWord } from './useGroups';

type Props = {
  post: GroupPost;
  /** In the residents' lists, long posts are cut. */
  isShort?: boolean;
};

/** What a post says. The one that greets a new member has no words of its own. */
export function PostText({ post, isShort = false }: Props) {
  const word = useGroupWord().toLowerCase();
  if (post.isWelcomePost) return <Text size="large">has joined the {word}!</Text>;

  const isCut = isShort && hasManyLines(post.message);
  return (
    <>
      <Text size="large" numberOfLines={isShort ? 2 : undefined} style={styles.title}>
        {post.title}
      </Text>
      {post.message ? (
        <Text numberOfLines={isShort && !isCut ? 4 : undefined} style={styles.message}>
          {isCut ? splitLongMessages(post.message) : post.message}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  title: { fontWeight: 'bold' },
  message: { lineHeight: 20 },
});
