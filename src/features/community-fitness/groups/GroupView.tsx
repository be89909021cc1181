import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { SlidersHorizontalIcon } from 'phosphor-react-native/src/icons/SlidersHorizontal';
import { SmileyIcon } from 'phosphor-react-native/src/icons/Smiley';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { PagedList } from '@/components/lists/PagedList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { GroupPicture } from './GroupPicture';
import { PostCard } from './PostCard';
import { useGroupPosts, useGroups, useGroupTitle } from './useGroups';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GroupView: { groupId: number };
  }
}

/** A group that the person belongs to, with its posts. */
export function GroupView({ navigation, route }: ScreenProps<'GroupView'>) {
  const { groupId } = route.params;
  const { groups, error, isLoading, reload } = useGroups();
  const group = groups.find(({ id }) => id === groupId);
  const list = useGroupPosts(groupId);
  const role = useAppSelector(selectUserRole);
  const word = useGroupTitle();

  if (!group && error) return <LoadFailure error={error} onRetry={reload} />;
  if (!group) return isLoading ? <Loading /> : <EmptyNote title={`${word} not found`} />;

  const header = (
    <GroupPicture image={group.image} style={styles.picture}>
      <Text size="title" accessibilityRole="header" style={styles.name}>
        {group.name}
      </Text>
      <View style={styles.row}>
        <View style={styles.badge}>
          <CheckCircleIcon size={16} weight="fill" color={COLOR_BLACK_800} />
          <Text>My {word}</Text>
        </View>
        <Touchable
          accessibilityLabel="Settings"
          onPress={() => navigation.navigate(SCREEN_NAMES.APP_GROUP_SETTINGS, { group })}
          style={styles.settings}
        >
          <SlidersHorizontalIcon size={22} color={COLOR_BLACK_800} />
        </Touchable>
      </View>
    </GroupPicture>
  );

  return (
    <View style={styles.page}>
      <PagedList
        list={list}
        renderItem={(post) => (
          <View style={styles.post}>
            <PostCard
              post={post}
              onExpandPostPress={() =>
                navigation.navigate(SCREEN_NAMES.APP_GROUP_POST_VIEW, { post })
              }
            />
          </View>
        )}
        empty={<BeTheFirst />}
        ListHeaderComponent={header}
        style={styles.page}
        contentContainerStyle={styles.posts}
      />
      <ScrollViewFooter>
        <Button
          size="large"
          onPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_GROUP_NEW_POST, {
              groupId,
              role: role ?? undefined,
            })
          }
        >
          Create new post
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

const BeTheFirst = () => (
  <View style={styles.empty}>
    <SmileyIcon size={48} color={COLOR_BLACK_500} />
    <Text size="large" style={styles.emptyText}>
      {'Be the first!\nCreate a post'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  posts: { gap: 12, paddingBottom: 16 },
  // The group's picture above reaches the edges.
  post: { marginHorizontal: 12 },
  picture: { minHeight: 200, justifyContent: 'flex-end', gap: 8, padding: 16 },
  name: { color: COLOR_BASE_WHITE, fontWeight: 'bold', textTransform: 'capitalize' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: RADIUS.large,
    backgroundColor: COLOR_BASE_WHITE,
  },
  settings: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BASE_WHITE,
  },
  empty: { alignItems: 'center', gap: 8, padding: 32 },
  emptyText: { color: COLOR_BLACK_500, textAlign: 'center' },
});
