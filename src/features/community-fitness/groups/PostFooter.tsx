import { HeartIcon } from 'phosphor-react-native/src/icons/Heart';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, COLOR_RED_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { RewardPoints } from '@/features/loyalty-rewards';
import { Opening } from '../Opening';
import type { GroupPost } from '../records';
import { LikeButton } from './LikeButton';
import type { useLikes } from './useLikes';

type Props = {
  post: GroupPost;
  likes: ReturnType<typeof useLikes>;
  onShowLikes: () => void;
  /** Opens the post, where that is to be done. */
  onOpen?: () => void;
};

/** How many like a post and write about it, and the ways to do the same. */
export function PostFooter({ post, likes, onShowLikes, onOpen }: Props) {
  const likeCount = post.likes?.length ?? 0;
  const commentCount = post.comments?.length ?? 0;
  const isLiked = likes.isLiked(post);
  return (
    <View>
      <View style={styles.row}>
        <Touchable onPress={onShowLikes} style={[styles.part, styles.fill]}>
          <HeartIcon size={16} weight="fill" color={COLOR_RED_500} />
          <Text>{likeCount} Likes</Text>
        </Touchable>
        <Opening onPress={onOpen} style={styles.part}>
          <Text>
            {commentCount} {commentCount === 1 ? 'Comment' : 'Comments'}
          </Text>
        </Opening>
      </View>
      <View style={[styles.row, styles.actions]}>
        <LikeButton
          isLiked={isLiked}
          isDisabled={likes.isBusy}
          onPress={() => void likes.toggle()}
        />
        {likes.reward && !isLiked && <RewardPoints {...likes.reward.activity} />}
        {onOpen && (
          <Touchable onPress={onOpen} style={[styles.part, styles.right]}>
            <Text>Add a comment</Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  right: { marginLeft: 'auto' },
  part: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  actions: { flexWrap: 'wrap', borderTopWidth: 1, borderTopColor: COLOR_GREY_600 },
});
