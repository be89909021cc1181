import assert from 'node:assert/strict';
import { journey, type Stage } from './journey.ts';

/** In the room, or in a notice over it. The page below has it, too. */
const message = ({ page }: Stage, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

journey('two people chat; a notice comes only to who has no chat open', async (resident) => {
  await resident.open();
  await resident.signIn('resident@example.com');
  const staff = await resident.meet('staff@example.com');
  await staff.choose('Conversations');

  await resident.page.getByTestId('notificationChat').click();
  await resident.button('I would like to message the maintenance team.').click();
  await resident.writeInChat('The sink is blocked.');
  const top = staff.page.getByTestId('ChatListItem').first();
  await top.getByText('Maya Okafor: The sink is blocked.').waitFor();
  await top.getByTestId('unreadDot').waitFor();
  await top.click();
  await staff.writeInChat('I am on my way.');
  await message(resident, 'I am on my way.').waitFor();
  assert.equal(await message(resident, 'I am on my way.').count(), 1);

  await resident.page.goBack();
  await resident.page.goBack();
  await resident.page.waitForURL(`${resident.url}HOME_PAGE`);
  // Until the room has gone, it takes the message.
  await resident.page
    .getByRole('textbox', { name: 'Type a message' })
    .waitFor({ state: 'detached' });
  await resident.menu.waitFor();
  await staff.writeInChat('Are you at home?');
  await message(resident, 'Are you at home?').click();
  await resident.writeInChat('Yes, come in!');
  await message(staff, 'Yes, come in!').waitFor();
  await staff.page.close();
});

journey('a step back closes the dialog over a chat, and the next one the chat', async (staff) => {
  await staff.open();
  await staff.signIn('staff@example.com');
  await staff.choose('Conversations');
  await staff.page.getByText('Lena Fischer', { exact: true }).click();
  await staff.button('View more').click();
  await staff.button('Close').waitFor();
  await staff.page.goBack();
  await staff.page.waitForURL(`${staff.url}ChatRoom`);
  await staff.page.goBack();
  await staff.page.waitForURL(`${staff.url}ChatRooms`);
});
