import type { UnknownAction } from 'redux';
import { setLoggedOut } from '@/core/session/state';
import { rootReducer, type RootState } from '@/core/store';
import type { FeedPost, GroupPost, GroupRecord } from '../records';
import { areThereNewPosts, FEED_ACTION_TYPES as FEED, selectFeedByType } from './feed';
import { setLastPosts } from './feedNews';
import { GROUPS_ACTION_TYPES as GROUPS, selectGroups, selectPost } from './groups';

const after = (...actions: UnknownAction[]) =>
  actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState;

const post = (id: number, fields: Partial<FeedPost> = {}) =>
  ({ id, createdAt: id, isMarketing: false, ...fields }) as FeedPost;
const page = (data: FeedPost[], { isMarketing = false, skip = 0 } = {}) => ({
  type: FEED.GET_POSTS,
  data,
  isMarketing,
  skip,
});
const groupPost = (id: number, groupId: number | null, title = '') =>
  ({ id, groupId, title }) as GroupPost;
const setGroups = { type: GROUPS.SET_GROUPS, data: [{ id: 7, name: 'Runners' } as GroupRecord] };
const groupPage = (posts: GroupPost[], skip: number) => ({
  type: GROUPS.SET_POSTS_TO_GORUP,
  data: { groupId: 7, posts },
  skip,
});

describe('pages of the feed', () => {
  test('a changed post takes the place of its former copy', () => {
    const state = after(
      page([post(2), post(1)]),
      page([post(1, { title: 'New' }), post(0)], { skip: 1 }),
    );
    const titles = selectFeedByType(state)(false).map(({ id, title }) => `${id} ${title ?? ''}`);
    expect(titles).toEqual(['2 ', '1 New', '0 ']);
  });

  test('the server keeps its order, and what somebody reads stays', () => {
    const state = after(
      page([post(3), post(7)]),
      page([post(7), post(5)], { skip: 1 }),
      page([post(9), post(3)]),
    );
    expect(state.feed.posts.map(({ id }) => id)).toEqual([9, 3, 7, 5]);
  });
});

describe('the dot for new posts', () => {
  const read = setLastPosts({ social: 12 });
  test.each([
    ['nothing was read yet', [page([post(12)])], false],
    ['nothing is loaded', [read], false],
    ['the newest post was read', [read, page([post(12), post(11)])], false],
    ['a newer post came', [read, page([post(12)]), page([post(15)])], true],
    [
      'reading the marketplace leaves it',
      [read, setLastPosts({ marketplace: 3 }), page([post(15)])],
      true,
    ],
    ['the next person starts afresh', [read, setLoggedOut(), page([post(15)])], false],
  ])('%s', (_, actions, expected) => {
    expect(areThereNewPosts(after(...actions))).toBe(expected);
  });
});

describe('actions that the feed, the groups and the requests name alike', () => {
  const start = [page([post(5)]), setGroups, groupPage([groupPost(5, 7)], 0)];
  const before = after(...start);

  test.each([
    ['a group post', { type: GROUPS.LIKE_POST, groupId: 7, postId: 5, likeData: {} }, 'groups'],
    ['a feed post', { type: FEED.DELETE_POST, postId: 5 }, 'feed'],
    ['a request', { type: FEED.ADD_COMMENT, maintenanceId: 5, message: 'Hi' }, 'neither'],
  ])('%s', (_, action, changed) => {
    const { feed, groups } = rootReducer(before, action);
    expect(feed.posts !== before.feed.posts).toBe(changed === 'feed');
    expect(groups.groups !== before.groups.groups).toBe(changed === 'groups');
  });
});

describe('posts of groups', () => {
  test('a further page adds to the group without repeating a post', () => {
    const pages = [
      groupPage([groupPost(3, 7), groupPost(2, 7)], 0),
      groupPage([groupPost(2, 7)], 10),
    ];
    expect(after(setGroups, ...pages).groups.groups[0].posts).toHaveLength(2);
  });

  test('the groups load anew without taking away what somebody reads', () => {
    const announced = { type: GROUPS.UPDATE_POST_TO_GORUP, data: groupPost(2, null) };
    const state = after(setGroups, groupPage([groupPost(3, 7)], 0), announced, setGroups);
    expect([selectPost(state)(7, 3), selectPost(state)(null, 2)]).toEqual([
      groupPost(3, 7),
      groupPost(2, null),
    ]);
    expect(selectGroups(state)).toHaveLength(1);
  });

  test('a fresh copy of a post takes the place of the one that waited for review', () => {
    const approved = { type: GROUPS.UPDATE_POST_TO_GORUP, data: groupPost(2, 7, 'Approved') };
    const state = after(setGroups, groupPage([groupPost(2, 7)], 0), approved);
    expect(state.groups.groups[0].posts).toEqual([approved.data]);
  });

  test("an announcement is found although it belongs to no group, and the feed can't change it", () => {
    const announced = { type: GROUPS.UPDATE_POST_TO_GORUP, data: groupPost(2, null) };
    const state = after(announced, { type: FEED.DELETE_POST, postId: 2 });
    expect(selectPost(state)(null, 2)).toEqual(announced.data);
  });
});
