import { journey } from './journey.ts';

journey('a resident sends a post with a photo, and a new card', async (phone) => {
  await phone.signIn('resident@example.com');
  await phone.press('Menu');
  await phone.press('Social Feed');
  await phone.press('What do you want to say?');
  await phone.type('Title', 'Hello');
  await phone.type('Message', 'From a phone');
  await phone.press('Add photo');
  await phone.press('Choose from library');
  await phone.see('Photo 1 of 1');
  await phone.press('Done');
  await phone.see('Your post was sent for review');
  await phone.press('Close');
  await phone.press('Menu');
  await phone.press('Settings');
  await phone.press('Billing details');
  await phone.press('Edit');
  await phone.see('(card)');
  await phone.ask('typeCard', '5555555555554444');
  await phone.press('Add card');
  await phone.see('The card was successfully updated');
});
