import { useNavigation } from '@react-navigation/native';
import { format } from 'date-fns/format';
import { HeartIcon } from 'phosphor-react-native/src/icons/Heart';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { Text } from '@/components/Text';
import {
  BORDER_COLOR,
  COLOR_BLACK_500,
  COLOR_ORANGE_600,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { selectProfileData, selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { AddCommentBar } from '../groups/AddCommentBar';
import { ImagesContainer } from '../groups/ImagesContainer';
import { LikeButton } from '../groups/LikeButton';
import { OwnActions } from '../groups/OwnActions';
import { PostText } from '../groups/PostText';
import { useLikes } from '../groups/useLikes';
import { Portrait } from '../Portrait';
import { PostBox } from '../PostBox';
import type { GroupPost } from '../records';
import { usePostActions, type PostAction } from './usePostActions';

type Props = { post: GroupPost; groupName: string };

/** A post as the property manager sees it: to approve, to answer, to remove. */
export function PostItem({ post, groupName }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const email = useAppSelector((state) => selectProfileData(state).email);
  const role = useAppSelector(selectUserRole);
  const { isLiked, toggle } = useLikes(post);
  const act = usePostActions();
  const answer = [styles.fill, useHasLargeText() && styles.whole];
  const question = useQuestion<PostAction>((action) => act(action, post), 'approve');

  const open = () => navigation.navigate(SCREEN_NAMES.APP_GROUP_POST_VIEW, { post });
  const edit = () =>
    navigation.navigate(SCREEN_NAMES.APP_GROUP_NEW_POST, {
      headerText: 'Edit Post',
      post,
      groupId: post.groupId,
      role: role ?? undefined,
    });

  return (
    <PostBox onPress={open}>
      <View style={[styles.row, styles.head]}>
        <Touchable onPress={open} style={[styles.row, styles.fill, styles.author]}>
          <Portrait of={post.author} size={40} />
          <View style={styles.fill}>
            <View style={[styles.row, styles.head]}>
              <Text style={styles.name}>{nameOf(post.author)}</Text>
              {post.author?.role === 'Administrator' && <Badge style={styles.badge}>Admin</Badge>}
            </View>
            <Text size="caption" style={styles.faded}>
              {post.createdAt ? format(post.createdAt, 'dd/MM/yyyy') : ''}
            </Text>
          </View>
        </Touchable>
        {post.approved ? (
          <OwnActions
            canEdit={post.author?.email === email}
            onEdit={edit}
            onRemove={() => question.ask('delete')}
          />
        ) : (
          <Badge style={[styles.badge, styles.waiting]}>Pending Approval</Badge>
        )}
      </View>
      <Touchable onPress={open} style={styles.texts}>
        <Badge style={[styles.badge, styles.group]}>{groupName}</Badge>
        <PostText post={post} />
      </Touchable>
      {post.images && post.images.length > 0 && (
        <ImagesContainer images={post.images} onClick={open} />
      )}
      {post.approved ? (
        <>
          <View style={styles.row}>
            <HeartIcon size={16} weight="fill" color={COLOR_RED_500} />
            <Text style={styles.fill}>{post.likes?.length ?? 0}</Text>
            <Touchable onPress={open} style={styles.comments}>
              <Text>{post.comments?.length ?? 0} Comments</Text>
            </Touchable>
          </View>
          <View style={styles.actions}>
            {/* Disabled for a while, it would let a second press through to the card. */}
            <LikeButton isLiked={isLiked(post)} onPress={() => void toggle()} />
          </View>
          <AddCommentBar onPress={open} />
        </>
      ) : (
        <View style={[styles.row, styles.head]}>
          <Button bordered size="medium" style={answer} onPress={() => question.ask('decline')}>
            Decline
          </Button>
          <Button size="medium" style={answer} onPress={() => question.ask('approve')}>
            Approve
          </Button>
        </View>
      )}
      <ConfirmationModal
        {...question.dialog}
        headerText={`${question.subject} Post`}
        contentText={`Are you sure you want to ${question.subject} this post?`}
      />
    </PostBox>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  whole: { flexBasis: '100%' },
  head: { flexWrap: 'wrap' },
  // Room for a name: else what stands beside it goes below.
  author: { minWidth: 128 },
  name: { flexShrink: 1, minWidth: 0, fontWeight: '600' },
  faded: { color: COLOR_BLACK_500 },
  texts: { gap: 6 },
  badge: { paddingHorizontal: 10 },
  waiting: { backgroundColor: COLOR_ORANGE_600 },
  group: { alignSelf: 'flex-start', backgroundColor: COLOR_BLACK_500 },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: BORDER_COLOR },
  comments: { minHeight: 44, justifyContent: 'center' },
});
