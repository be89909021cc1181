import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/core/navigation';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';

afterEach(endMessaging);

test('residents reach a team although their conversations can’t be loaded; a refusal is said', async () => {
  const { next, world } = startChats();
  next({ path: '/sandbox/messaging/database/documents', status: 500, message: 'Out of order.' });
  await openScreen('resident', 'ChatStartView');
  await see('Out of order.');

  next({ path: '/api/twilio-chat/create-or-join-conversation', status: 500, message: 'Not now.' });
  await press('I would like to message the Moving Help.');
  await see('Not now.');
  await press('I would like to message the Moving Help.');
  await see('Ten are left.');
  await type('Type a message', 'Thank you!');
  await press('Send');
  const conversation = () => world.messaging.conversations.byName('1_CUST');
  await waitFor(() => expect(conversation()?.messages.at(-1)?.body).toBe('Thank you!'));
});

test('the staff assigns a conversation without opening it, then has a reply rewritten', async () => {
  const { world, requests, next } = startChats();
  await openScreen('staff', 'ChatRooms');
  const row = await button(/Lena Fischer #1206/);
  expect(row).toHaveTextContent(/Lena Fischer: It is getting worse\./);
  const [actions] = await screen.findAllByRole('button', { name: 'Actions' });
  await fireEvent.press(actions);
  await press('Assign');
  await press('Ruth Adeyemi');
  const { mirror, pathOf } = world.messaging;
  const channel = () => mirror.get(pathOf.call(world.messaging, '10_MTRQ_904'));
  await waitFor(() => expect(channel()?.assignee).toBe('11'));

  await press(/Lena Fischer #1206/);
  await type('Type a message', 'we are on our way to you');
  await press('Improve with AI');
  // Each suggestion counts: two quick presses are one.
  next({ path: '/api/ai/writer', delay: 100 });
  const option = await button('AI prompt: Make it shorter');
  await fireEvent.press(option);
  await fireEvent.press(option);
  await see('4 AI suggestions left today');
  expect(requests.filter(({ url }) => url.endsWith('/ai/writer'))).toHaveLength(1);
  await waitFor(async () => expect(await button('Insert')).toBeEnabled());
  await press('Insert');
  expect(await screen.findByDisplayValue('we are on our way to you.')).toBeOnTheScreen();
});

test('managers begin with all inboxes; a choice counts once it is saved', async () => {
  startChats();
  await openScreen('manager', 'ChatRooms');
  await see('All Numbers');
  await see('It is getting worse.');
  await press('Filter by');
  await press('Closed');
  await waitFor(() => expect(screen.queryByText('It is getting worse.')).toBeNull());
  await press('Clear filter');
  await see('It is getting worse.');

  await press('Select inbox');
  await press(/^Front Desk Concierge/, 'radio');
  await fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  await see('All Numbers');
  await press('Select inbox');
  expect(await screen.findByRole('radio', { name: /^Unified Inbox/ })).toBeChecked();
  await press(/^Moving Help/, 'radio');
  await press('Save');
  await waitFor(() => expect(screen.queryByText('All Numbers')).toBeNull());
  await waitFor(() => expect(screen.getAllByText('Moving Help').length).toBeGreaterThan(1));
  expect(screen.queryByText('Management Team')).toBeNull();
});

test('a manager who comes back to the inbox finds what other teams have got meanwhile', async () => {
  const { world } = startChats();
  await openScreen('manager', 'ChatRooms');
  await press(/Hello, is anybody/);
  await type('Type a message', 'Yes, I am.');
  await press('Send');
  world.messaging.enter({ name: '1_FDC', author: '1', text: 'Any flowers?', attributes: {} });
  await act(NavigationService.goBack);
  await see(/Any flowers\?/);
  await type('Search by name', 'amara');
  expect(await button(/You: Yes, I am\./)).toHaveTextContent(/Amara Diallo/);
});

test('a profile leads to the chat about a request, and asks for none of who has none', async () => {
  const { requests } = startChats();
  await openScreen('staff', 'ChatRooms');
  await press(/Felix Brandt/);
  await press('Profile of you');
  await see('User does not have any maintenance requests');
  expect(requests.some(({ url }) => url.endsWith('/v2/maintenance/filter'))).toBe(false);
  await act(NavigationService.goBack);
  await act(NavigationService.goBack);

  await press(/Lena Fischer #1206/);
  await press('Profile of Lena Fischer');
  await press(/^Plumbing/);
  await see('It is getting worse.');
  expect(screen.queryByText('Requests')).toBeNull();
  // It is the chat that the profile was opened from, not a second one.
  await act(NavigationService.goBack);
  expect(NavigationService.topScreen()).toBe('ChatRooms');
});
