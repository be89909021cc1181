import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ApiService } from '@/core/api/ApiService';
import { getDraft } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { setDate } from '@/testing/setDate';
import { commentOf, feedPost } from '../data/sending';
import type { FeedPost } from '../records';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(() => {
  jest.useRealTimers();
  return leaveApp();
});

const lastPost = async () => {
  const form: unknown = await sandbox.requests.findLast((one) => one.method === 'POST')?.formData();
  return Object.fromEntries(form as Iterable<[string, unknown]>);
};
const write = async () => {
  await press(/^What do you want to say/);
  await type('Title', 'A lamp');
  await type('Message', 'It works.');
};

test('a listing ends on the tab of the marketplace, also after the review’s page', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_SOCIAL_FEED);
  await see('Lights in the courtyard');
  await write();
  await press('Social');
  await press('Marketplace');
  await type('Price', '1,000');
  await press('Done');
  await see('Price must be a number');
  await type('Price', '-45');
  await see("Price can't be below 0");

  // What the form no longer asks for holds nothing up.
  await press(/^Marketp/);
  await press('Social');
  await press('Done');
  await see(/^Your post was sent for review/);
  expect(await lastPost()).toEqual({
    title: 'A lamp',
    isMarketing: 'false',
    message: 'It works.',
    price: '0',
  });
  await press('Go to feed');

  await write();
  await press('Social');
  await press('Marketplace');
  await type('Price', '045');
  await press('Done');
  await see(/^Your post was sent for review/);
  expect(await lastPost()).toMatchObject({ isMarketing: 'true', price: '45' });
  await press('Close');
  await see('City bike, three gears');
});

/** Where listings wait for no review. */
const openMarketplace = async () => {
  const owner = sandbox.world.accounts.find(({ email }) => email === 'owner@example.com');
  owner!.record.phoneVerified = true;
  await openScreen('owner', SCREEN_NAMES.APP_MARKETPLACE_FEED);
  await see('Tennis racket');
};

test('one’s own post leaves the list once somebody else has deleted it', async () => {
  await openMarketplace();
  await write();
  await press('Done');
  await see('A lamp');
  const { data } = await ApiService.get<{ id: number }[]>('/post?marketing=true');
  await ApiService.delete(`/post/${data[0].id}`);
  await act(async () => outdated('feed'));
  await waitFor(() => expect(screen.queryByText('A lamp')).toBeNull());
});

test('one’s own post also stays where the server begins with the oldest ones', async () => {
  sandbox = startSandbox({ isContrary: true });
  sandbox.world.buildings[0].socialFeedApprove = false;
  await openScreen('resident', SCREEN_NAMES.APP_SOCIAL_FEED);
  await write();
  await press('Done');
  await see('A lamp');
  const { length } = sandbox.requests;
  await act(async () => outdated('feed'));
  await waitFor(() => expect(sandbox.requests.length).toBeGreaterThan(length));
  await see('A lamp');
});

test('without review a listing is there at once, and until it is deleted', async () => {
  await openMarketplace();
  await write();
  await type('Price', '12,50');
  sandbox.next({ path: '/api/post', method: 'POST', status: 500, message: 'Not now' });
  await press('Done');
  await see('Not now');
  sandbox.next({ path: '/api/post', method: 'POST', delay: 50 });
  const done = await button('Done');
  await fireEvent.press(done);
  await fireEvent.press(done);
  // Also before the feed has loaded anew.
  sandbox.next({ path: '/api/post', method: 'GET', delay: 1500, times: 9 });
  await see('$12.50');
  expect(screen.getAllByText('A lamp')).toHaveLength(1);
  sandbox.clearTroubles();

  const reads = () => sandbox.requests.filter(({ method }) => method === 'GET').length;
  await press(/^A lamp/);
  await button('Send comment');
  const before = reads();
  await press('Like it');
  await button('Dislike it');
  expect(reads()).toBe(before);

  const { data } = await ApiService.get<{ id: number }[]>('/post?marketing=true');
  await ApiService.delete(`/post/${data[0].id}`);
  await type('Write comment...', 'Still there?');
  await press('Send comment');
  await see('Post not found');
});

test('a comment and its edit stay after a failure', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_SOCIAL_FEED);
  await press(/^Lights in the courtyard/);
  const fail = () =>
    sandbox.next({ path: '/api/post/101/comment', status: 500, message: 'Not now' });
  const value = (label: string) => screen.getByLabelText(label).props.value;

  fail();
  await type('Write comment...', 'Lovly');
  await press('Send comment');
  await see('Not now');
  expect(value('Write comment...')).toBe('Lovly');
  await press('Send comment');
  await see('Lovly');

  await press('Edit');
  await type('Edit comment', 'Lovely');
  fail();
  await press('Save');
  await see('Not now');
  expect(value('Edit comment')).toBe('Lovely');
  await press('Save');
  await see('Lovely');

  // With a comment goes the change that somebody has begun.
  await press('Edit');
  await type('Edit comment', 'Lovely lights');
  const { data } = await ApiService.get<FeedPost[]>('/post?marketing=false');
  const comments = data.flatMap((post) => post.comments ?? []);
  const id = comments.find(({ message }) => message === 'Lovely')?.id;
  const change = () => getDraft(commentOf(feedPost(101), id));
  expect(change()).toEqual({ message: 'Lovely lights' });
  await press('Delete');
  await see('Are you sure you want to delete your comment?');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Delete' }).at(-1)!);
  await waitFor(() => expect(screen.queryByLabelText('Edit comment')).toBeNull());
  expect(change()).toBeUndefined();
});

test('what was sent is found when its answer gets lost; what waits for review can’t be', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_SOCIAL_FEED);
  await press(/^Lights in the courtyard/);
  sandbox.next({ path: '/api/post/101/comment', lose: true });
  await type('Write comment...', 'Lovely');
  await press('Send comment');
  await waitFor(() => expect(screen.getByLabelText('Write comment...').props.value).toBe(''));
  expect(screen.getAllByText('Lovely')).toHaveLength(1);

  // Or before the next try, when the server couldn't be asked.
  sandbox.next({ path: '/api/post/101/comment', lose: true });
  sandbox.next({ path: '/api/post', method: 'GET', status: 500, times: 9 });
  await type('Write comment...', 'And bright');
  await press('Send comment');
  await see(/^We don't know whether your comment “And bright” has arrived/);
  sandbox.clearTroubles();
  await press('Send comment');
  await waitFor(() => expect(screen.getByLabelText('Write comment...').props.value).toBe(''));
  expect(screen.getAllByText('And bright')).toHaveLength(1);

  // A little later the same words are another comment.
  setDate(new Date(Date.now() + 20_000).toISOString());
  sandbox.next({ path: '/api/post', status: 500, times: 9 });
  await type('Write comment...', 'Lovely');
  await press('Send comment');
  await see(/^We don't know whether your comment “Lovely” has arrived/);
  sandbox.clearTroubles();
  await press('Send comment');
  await waitFor(() => expect(screen.getAllByText('Lovely')).toHaveLength(2));

  await act(() => NavigationService.navigate(SCREEN_NAMES.APP_SOCIAL_FEED, undefined));
  await write();
  sandbox.next({ path: '/api/post', method: 'POST', lose: true });
  await press('Done');
  await see(/please ask the management before you send it again/);
});
