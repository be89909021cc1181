import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { Fab } from '@/components/Fab';
import { PagedList } from '@/components/lists/PagedList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, COLOR_GREY_600 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { endsWithin } from '@/core/requests/endsWithin';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getPostsByBuilding } from '../api/groups';
import { GroupsFilterBottomSheet } from '../groups/GroupsFilterBottomSheet';
import { useGroupPosts, useGroups } from '../groups/useGroups';
import type { GroupPost } from '../records';
import { PostItem } from './PostItem';

/** So many are looked through: one that waits for review may lie below weeks of newer ones. */
const NEWEST = 100;
const PAGE = 10;

/** What waits for review comes first. */
const waitingFirst = (posts: GroupPost[]) =>
  [...posts].sort((one, other) => Number(Boolean(one.approved)) - Number(Boolean(other.approved)));

/** The groups' posts for the property manager, one group at a time. */
export function CommunityFeedList({ navigation }: ScreenProps<'AppCommunityFeedList'>) {
  const { groups, error, isLoading, reload } = useGroups();
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const { groupsPostReview } = useAppSelector(selectBuildingFeedFlags);
  const look = useRequest(
    async () => {
      const { data } = await endsWithin(LOOK_LIMIT, getPostsByBuilding(buildingId, 0, NEWEST));
      return data.map(({ id, groupId, approved }) => ({ id, groupId, approved }));
    },
    groupsPostReview ? ['groups/posts', 'newest', buildingId] : null,
  );
  const newest = look.data ?? [];
  const [pickedId, setPickedId] = useState<number>();
  const isWaitingIn = (id: number) => newest.some((one) => !one.approved && one.groupId === id);
  // Only once: the list mustn't change under the finger of whoever has just approved a post.
  if (pickedId === undefined && !look.isLoading && groups.length > 0) {
    setPickedId((groups.find(({ id }) => isWaitingIn(id)) ?? groups[0]).id);
  }
  const known = groups.find(({ id }) => id === pickedId) ?? groups.at(0);
  const group = look.isLoading ? undefined : known;
  const own = newest.filter((post) => post.groupId === group?.id);
  // As far down as one waits: posts come with all their comments.
  const size = Math.max(PAGE, own.findLastIndex(({ approved }) => !approved) + 1);
  const list = useGroupPosts(group?.id, size);
  const [isPicking, setIsPicking] = useState(false);
  const other = groups.find(({ id }) => id !== group?.id && isWaitingIn(id));

  if (!group && error) return <LoadFailure error={error} onRetry={reload} />;
  if (!group && (isLoading || look.isLoading)) return <Loading />;
  const empty = (
    <EmptyNote title="No posts yet" hint="Be the first to share something with your community!" />
  );
  return (
    <View style={styles.page}>
      <Touchable onPress={() => setIsPicking(true)} style={styles.picker}>
        <Text size="large" numberOfLines={1} style={styles.name}>
          {group?.name ?? 'Select a group'}
        </Text>
        <Text>{other ? `Posts wait in ${other.name}` : 'Select Group'}</Text>
        <CaretRightIcon size={16} color={COLOR_BLACK_800} />
      </Touchable>
      {group ? (
        <PagedList
          key={group.id}
          list={list}
          items={waitingFirst(list.items)}
          renderItem={(post) => <PostItem post={post} groupName={group.name} />}
          empty={empty}
          style={styles.page}
          contentContainerStyle={styles.posts}
        />
      ) : (
        empty
      )}
      <Fab
        icon="plus"
        text="Create"
        onPress={() =>
          navigation.navigate(SCREEN_NAMES.APP_GROUP_NEW_POST, { headerText: 'New Post' })
        }
      />
      <GroupsFilterBottomSheet
        isVisible={isPicking}
        onClose={() => setIsPicking(false)}
        selectedGroups={group ? [group] : []}
        setSelectedGroups={([picked]) => {
          setPickedId(picked.id);
          setIsPicking(false);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picker: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
    backgroundColor: COLOR_BASE_WHITE,
  },
  name: { flex: 1, minWidth: 128, fontWeight: '600' },
  // The last post can be scrolled clear of the round button.
  posts: { gap: 12, padding: 12, paddingBottom: 98 },
});
