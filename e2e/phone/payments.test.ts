import { journey } from './journey.ts';

journey('a resident changes the card', async (phone) => {
  await phone.signIn('resident@example.com');
  await phone.press('Menu');
  await phone.press('Settings');
  await phone.press('Billing details');
  await phone.press('Edit');
  await phone.see('(card)');
  await phone.ask('typeCard', '5555555555554444');
  await phone.press('Add card');
  await phone.see('The card was successfully updated');
});

journey(
  'the way back leads through a web page, and asks where somebody has typed',
  async (phone) => {
    await phone.signIn('resident@example.com');
    await phone.press('Menu');
    await phone.press('Pay Rent');
    await phone.press('Pay now');
    await phone.press('Choose payment method');
    await phone.press('Add Payment Method');
    await phone.see('/processor/');
    await phone.ask('browse', 'https://bank.example/start');
    // It leads on by itself, also for whoever comes back to it.
    await phone.ask('redirect', 'https://bank.example/login');
    await phone.see('/login)');
    await phone.back();
    await phone.pause(300);
    await phone.see('/login)');
    await phone.back();
    await phone.see('Submit Payment');

    await phone.press('Add Payment Method');
    await phone.see('/processor/');
    await phone.ask('browse', 'https://bank.example/terms');
    await phone.see('/terms)');
    await phone.back();
    await phone.see('/processor/');
    await phone.ask('typeOnPage');
    await phone.back();
    await phone.press('Stay');
    await phone.see('/processor/');
    await phone.back();
    await phone.press('Leave');
    await phone.see('Submit Payment');
  },
  { only: 'android' },
);
