import { journey } from './journey.ts';

journey('a staff phone rings, also after the phone has ended the app', async (phone) => {
  await phone.signIn('staff@example.com');
  await phone.see('Maintenance');
  await phone.pause(3000);
  await phone.ask('ring', '+13125550101');
  await phone.press('Accept');
  await phone.see('Hang up');
  await phone.ask('hangUp');
  await phone.see('Welcome,');

  await phone.start({ isInBackground: true });
  const call = { twi_message_type: 'twilio.voice.call', twi_call_sid: 'CA1' };
  const data = { ...call, twi_from: '+13125550101', twi_to: 'client:staff' };
  await phone.ask('wake', { data });
  await phone.pause(1000);
  await phone.ask('return');
  await phone.ask('start');
  await phone.press('Accept');
  await phone.see('Hang up');
});
