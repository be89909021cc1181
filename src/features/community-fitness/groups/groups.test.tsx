import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Image } from 'react-native';
import { ApiService } from '@/core/api/ApiService';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { http } from '@/platform/http';
import { photos } from '@/platform/photos';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import type { GroupPost } from '../records';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
  // The test phone has no picture to measure.
  jest.spyOn(Image, 'getSize').mockImplementation(() => Promise.resolve({ width: 4, height: 3 }));
});
afterEach(leaveApp);

const sent = (method: string, end: string) =>
  sandbox.requests.filter((one) => one.method === method && one.url.endsWith(end));
const openGroup = (groupId = 1) => openScreen('resident', SCREEN_NAMES.APP_GROUP_VIEW, { groupId });
const openPost = (groupId: number | null, id: number) =>
  openScreen('resident', SCREEN_NAMES.APP_GROUP_POST_VIEW, { post: { groupId, id } });

test('a post stays whole after a failure, goes out once, and is congratulated for afterwards', async () => {
  const photo = {
    uri: 'file:///p.jpg',
    path: '/p.jpg',
    name: 'p.jpg',
    size: 9,
    width: 8,
    height: 8,
  };
  jest.spyOn(photos, 'pickPhotos').mockResolvedValue([photo]);
  jest.spyOn(photos, 'scalePhoto').mockResolvedValue(photo);

  await openGroup();
  await press('Create new post');
  await button('Earns 20 points');
  expect(await button('Post')).toBeDisabled();
  await type('Title', 'Lost cat');
  await press('Add photo');
  await press('Choose from library');
  await see('Maya Okafor');
  await screen.findByRole('button', { name: 'Remove photo 1' });

  sandbox.next({ path: '/api/group/1/post', method: 'POST', status: 500, message: 'Not now' });
  await press('Post');
  await see('Not now');
  expect(screen.queryByText(/^Congratulations/)).toBeNull();

  sandbox.next({ path: '/api/group/1/post', method: 'POST', delay: 50 });
  const post = await button('Post');
  await fireEvent.press(post);
  await fireEvent.press(post);
  await see(/^Congratulations! You received 20/);
  expect(sent('POST', '/group/1/post')).toHaveLength(2);
  const form: unknown = await sent('POST', '/group/1/post')[1].formData();
  const fields = Object.fromEntries(form as Iterable<[string, unknown]>);
  expect(Object.keys(fields)).toEqual(['title', 'message', 'image1']);

  await press('Close');
  await see(/^Your post was sent for review/);
  // The cross of the page leads to the group, too.
  await press('Close');
  await see('Bike room');
  expect(screen.queryByText('Lost cat')).toBeNull();
});

test('a comment stays after a failure; its edit outlives the removal of another one only', async () => {
  await openPost(1, 2);
  await type('Write comment...', 'Wonderfull');
  sandbox.next({ path: '/api/group/1/post/2/comment', status: 500, message: 'Not now' });
  await press('Send comment');
  await see('Not now');
  const scrollToEnd = jest.spyOn(FlatList.prototype, 'scrollToEnd');
  await press('Send comment');
  await see('Wonderfull');
  // Whoever reads the post's beginning sees their own comment arrive.
  await waitFor(() => expect(scrollToEnd).toHaveBeenCalled());
  /** Menus and dialogs that are on their way out still cover it. */
  const reads = (text: string) =>
    waitFor(() => expect(screen.getByLabelText('Write comment...').props.value).toBe(text));
  await reads('');

  const choose = async (index: number, action: string) => {
    const menus = await screen.findAllByRole('button', { name: 'Actions' });
    await fireEvent.press(menus[index]);
    await press(action);
  };
  const remove = async (index: number) => {
    await choose(index, 'Remove');
    await press('Yes');
  };
  await type('Write comment...', 'One more thing');
  await choose(3, 'Edit');
  await type('Write comment...', 'Wonderful');
  await remove(0);
  await see('You may not do this.');
  await remove(2);
  await waitFor(() => expect(screen.queryByText('Tagged mine this morning.')).toBeNull());
  await press('Send comment');
  await see('Wonderful');
  expect(sent('PUT', '/comment/3')).toEqual([]);
  // The new one has waited meanwhile.
  await reads('One more thing');

  await choose(2, 'Edit');
  await reads('Wonderful');
  await remove(2);
  await reads('One more thing');
});

test('the next comment can be written while the last one hangs', async () => {
  await openPost(1, 2);
  await type('Write comment...', 'Mine is blue');
  sandbox.next({ path: '/api/group/1/post/2/comment', hang: true });
  await press('Send comment');
  await press('Back');
  await press('Leave');
  const post = { groupId: 1, id: 2 };
  await act(() => NavigationService.push(SCREEN_NAMES.APP_GROUP_POST_VIEW, { post }));
  await type('Write comment...', 'The pump is broken');
  await press('Send comment');
  await see('The pump is broken');
});

test('the edit of a comment that somebody has removed can go out as a new comment', async () => {
  await openPost(1, 2);
  await see('Tagged mine this morning.');
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Actions' })).at(-1)!);
  await press('Edit');
  await type('Write comment...', 'Tagged mine.');
  await ApiService.delete('/group/1/post/2/comment/3');
  await press('Send comment');
  await see('This comment does not exist any more.');
  await waitFor(() => expect(screen.queryByText('Tagged mine this morning.')).toBeNull());
  await press('Send comment');
  await see('Tagged mine.');
});

test('an announcement opens although its group is unknown, at the second try', async () => {
  sandbox.next({ path: '/api/group/null/post/40', status: 503, message: 'Back soon' });
  await openPost(null, 40);
  await see('Back soon');
  await press('Try again');
  await see('Fire drill on Thursday');
  await button('Earns 5 points');
  await press('Like it');
  await press('Close');
  await press('Dislike it');
  await button('Like it');
  expect(screen.queryByRole('button', { name: 'Earns 5 points' })).toBeNull();
});

test("a reload that began before a like doesn't take it back", async () => {
  await openPost(1, 6);
  const answer = http.send;
  let isOnItsWay = false;
  http.send = async (request) => {
    const early = await answer(request);
    if (isOnItsWay || request.method !== 'GET') return early;
    isOnItsWay = true;
    await new Promise((resolve) => setTimeout(resolve, 100));
    return early;
  };
  await act(() => outdated('groups/posts'));
  await waitFor(() => expect(isOnItsWay).toBe(true));
  await press('Like it');
  await button('Dislike it');
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  await button('Dislike it');
});

test('only the server says that a post or a group is not there', async () => {
  sandbox.next({ path: '/api/group/1/post/999', delay: 50 });
  await openPost(1, 999);
  expect(screen.queryByText('Post not found')).toBeNull();
  await see('Post not found');

  sandbox.next({ path: '/api/group/building/1', status: 500, message: 'Out of order' });
  await act(() => NavigationService.navigate(SCREEN_NAMES.APP_GROUPS));
  await see('Out of order');
  expect(screen.queryByText('Suggest One')).toBeNull();
  await press('Try again');
  await see('Suggest One');
});

test('joining twice in a row counts once and opens the group', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_GROUPS);
  await press(/^book club/);
  await button('Earns 10 points');
  sandbox.next({ path: '/api/group/2/join', delay: 50 });
  const [top, foot] = screen.getAllByRole('button', { name: 'Join Group' });
  await fireEvent.press(top);
  await fireEvent.press(foot);
  await see(/^Congratulations! You received 10/);
  expect(sent('POST', '/join')).toHaveLength(1);
  await press('Close');
  await see('Next book');
});

test('a notification switch goes back when its change has failed', async () => {
  await openGroup();
  await press('Settings');
  const push = () => screen.getByRole('switch', { name: 'Push notifications' });
  sandbox.next({ path: '/api/group/1/notifications', status: 500, message: 'Not now', delay: 30 });
  await press('Push notifications', 'switch');
  expect(push()).not.toBeChecked();
  await see('Not now');
  expect(push()).toBeChecked();
  await press('E-mail notifications', 'switch');
  await see('Notifications settings updated');
  expect(await sent('POST', '/notifications')[1].json()).toEqual({ push: true, email: true });
});

test('the manager finds what waits below many newer posts on top, and approves it', async () => {
  sandbox.world.sessions.set('key', sandbox.world.accounts[2]);
  for (let count = 0; count < 12; count += 1) {
    const body = new FormData();
    body.append('title', 'Newer');
    await sandbox.app.request('/api/group/1/post', {
      method: 'POST',
      headers: { token: 'key' },
      body,
    });
  }
  await openScreen('manager', SCREEN_NAMES.APP_COMMUNITY_FEED_LIST);
  await see('Fondue evening?');
  await press('Approve');
  await see('Are you sure you want to approve this post?');
  await press('Confirm');
  await see('Post has been approved');
  await waitFor(() => expect(screen.queryByText('Pending Approval')).toBeNull());
  expect(sandbox.world.sent.at(-1)).toMatchObject({ to: 'resident17@example.com' });
});

test("what a colleague has approved meanwhile isn't declined", async () => {
  await openScreen('manager', SCREEN_NAMES.APP_COMMUNITY_FEED_LIST);
  await press('Decline');
  const { data } = await ApiService.get<GroupPost[]>('/group/1/post', {
    params: { skip: 0, limit: 1 },
  });
  await ApiService.post(`/group/1/post/${data[0].id}/approve`);
  await press('Confirm');
  await see('This post has been approved meanwhile.');
  await waitFor(() => expect(screen.queryByText('Pending Approval')).toBeNull());
  await see('Fondue evening?');
});
