import { ChatCircleIcon } from 'phosphor-react-native/src/icons/ChatCircle';
import { HeartIcon } from 'phosphor-react-native/src/icons/Heart';
import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import { Age } from '@/components/Age';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800, COLOR_RED_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectProfileData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { Opening } from '../Opening';
import { Portrait } from '../Portrait';
import { PostBox } from '../PostBox';
import type { FeedPost } from '../records';
import { handleLikeFlow } from '../state/feedActions';
import { Comments, type CommentActions } from './Comments';
import { PostPictures } from './PostPictures';

type Props = CommentActions & {
  post: FeedPost;
  /** The whole post with its comments, and not a card of the list. */
  expandedPost?: boolean;
  onEditPost?: () => void;
  onDeletePost?: () => void;
  onExpandPostPress?: () => void;
  /** Stands beside the heart. */
  footerLeftComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const counted = (count: number, what: string) => `${count} ${what}${count === 1 ? '' : 's'}`;

/** A post of the feed, or a listing of the marketplace. */
export function PostCard({
  post,
  expandedPost = true,
  onEditPost,
  onDeletePost,
  onExpandPostPress,
  footerLeftComponent,
  style,
  ...commentActions
}: Props) {
  const dispatch = useAppDispatch();
  const { email, firstName, lastName, avatar } = useAppSelector(selectProfileData, shallowEqual);
  const { author, likes, comments, images } = post;
  const isLiked = Boolean(likes?.some(({ userEmail }) => userEmail === email));
  const isOwn = author?.userEmail === email;

  const { submit: toggleLike } = useSubmit(() =>
    dispatch(handleLikeFlow(isLiked, post.id, { userEmail: email, firstName, lastName, avatar })),
  );

  return (
    <PostBox style={[styles.card, style]}>
      <View style={styles.row}>
        <Portrait of={author} size={40} />
        <View style={styles.fill}>
          <Text style={styles.name}>{nameOf(author)}</Text>
          <Age since={post.createdAt} />
        </View>
        {post.isMarketing && post.price != null && (
          <Text size="heading" style={!expandedPost && styles.faded}>
            ${post.price}
          </Text>
        )}
        {expandedPost && isOwn && (
          <View style={styles.tools}>
            <Touchable accessibilityLabel="Edit post" onPress={onEditPost} style={styles.icon}>
              <PencilSimpleIcon size={20} color={COLOR_BLACK_800} />
            </Touchable>
            <Touchable accessibilityLabel="Delete post" onPress={onDeletePost} style={styles.icon}>
              <TrashIcon size={20} color={COLOR_BLACK_800} />
            </Touchable>
          </View>
        )}
      </View>

      <Opening onPress={onExpandPostPress} style={styles.texts}>
        <Text size="large" numberOfLines={expandedPost ? undefined : 2} style={styles.title}>
          {post.title}
        </Text>
        <Text numberOfLines={expandedPost ? undefined : 4} style={styles.message}>
          {post.message}
        </Text>
      </Opening>

      {images && images.length > 0 && (
        <PostPictures images={images} showsAll={expandedPost} onPress={onExpandPostPress} />
      )}

      <View style={[styles.row, styles.foot]}>
        <Touchable
          accessibilityLabel={isLiked ? 'Dislike it' : 'Like it'}
          onPress={toggleLike}
          style={styles.icon}
        >
          <HeartIcon size={24} weight={isLiked ? 'fill' : 'regular'} color={COLOR_RED_500} />
        </Touchable>
        {!expandedPost && (
          <Touchable
            accessibilityLabel="Open the comments"
            onPress={onExpandPostPress}
            style={styles.icon}
          >
            <ChatCircleIcon size={24} color={COLOR_BLACK_800} />
          </Touchable>
        )}
        {footerLeftComponent}
        {!expandedPost && (
          <Touchable onPress={onExpandPostPress} style={styles.counter}>
            <Text style={styles.faded}>
              {counted(comments?.length ?? 0, 'comment')} & {counted(likes?.length ?? 0, 'like')}
            </Text>
          </Touchable>
        )}
      </View>
      {expandedPost && (
        <Comments postId={post.id} comments={comments ?? []} email={email} {...commentActions} />
      )}
    </PostBox>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  name: { fontWeight: '600' },
  faded: { color: COLOR_BLACK_500 },
  // The pictures of the icons end where the text does, and not the room for a finger around them.
  tools: { flexDirection: 'row', marginLeft: -8, marginRight: -12 },
  foot: { marginLeft: -10 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: 4 },
  title: { fontWeight: 'bold' },
  message: { lineHeight: 20 },
  counter: { flex: 1, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
