import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { PagedList } from '@/components/lists/PagedList';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { selectProfileData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectFeedByType } from '../state/feed';
import { setLastPosts } from '../state/feedNews';
import { AddPostCard } from './AddPostCard';
import { PostCard } from './PostCard';
import { useFeed } from './useFeed';

/** The building's social posts or, under the marketplace's name, its listings. */
export function Feed() {
  const navigation = useNavigation<ScreenNavigation>();
  const isMarketing = useRoute().name === SCREEN_NAMES.APP_MARKETPLACE_FEED;
  const profile = useAppSelector(selectProfileData, shallowEqual);
  const list = useFeed(isMarketing);
  const posts = useAppSelector(selectFeedByType)(isMarketing);

  const dispatch = useAppDispatch();
  const markAsRead = useEffectEvent(() => {
    const newest = posts.at(0)?.id;
    dispatch(setLastPosts(isMarketing ? { marketplace: newest } : { social: newest }));
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    // Before the newest posts are there: these have their dot until the next visit.
    if (isFocused) markAsRead();
  }, [isFocused]);

  return (
    <View style={styles.page}>
      <PagedList
        list={list}
        renderItem={(post) => (
          <PostCard
            post={post}
            expandedPost={false}
            onExpandPostPress={() =>
              navigation.navigate(SCREEN_NAMES.APP_POST_VIEW, { postId: post.id })
            }
          />
        )}
        emptyText="No posts to display"
        style={styles.page}
        contentContainerStyle={styles.posts}
      />
      <View style={styles.foot}>
        <AddPostCard
          avatar={profile.avatar}
          onCardPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_POST_FORM, { profile, isMarketing })
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The last card can be scrolled clear of what floats over it.
  posts: { gap: 12, padding: 12, paddingBottom: 106 },
  foot: { position: 'absolute', left: 12, right: 12, bottom: 16 },
});
