import { AppState, Platform } from 'react-native';
import { callLine } from './callLine';
import { push } from './push';
import type { VoiceCallInvite } from './voice';

/** What a phone's libraries do with a message that comes while nobody looks at the app. */
const mockPhone = {
  deliver: async (_: { data: Record<string, string> }) => {},
  handedOver: [] as string[],
  answer: () => {},
};
jest.mock('@react-native-firebase/app', () => ({ getApp: () => {} }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => {},
  setBackgroundMessageHandler: (_: unknown, handler: typeof mockPhone.deliver) => {
    mockPhone.deliver = handler;
  },
}));
jest.mock('@twilio/voice-react-native-sdk', () => ({
  Voice: class {
    #report = (_: Pick<VoiceCallInvite, 'on'>) => {};
    on = (_: string, handler: (invite: Pick<VoiceCallInvite, 'on'>) => void) => {
      this.#report = handler;
    };
    off = () => {};
    handleFirebaseMessage = async (data: Record<string, string>) => {
      mockPhone.handedOver.push(data.twi_message_type);
      this.#report({
        on: (event, answer) => event === 'accepted' && (mockPhone.answer = answer as () => void),
      });
    };
  },
}));

test('a call keeps the app running until it is answered, and rings for nobody who has signed out', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  Object.assign(AppState, { currentState: 'background' });
  push.setBackgroundHandler(async () => {});
  await new Promise((resolve) => setTimeout(resolve, 20));
  const call = { data: { twi_message_type: 'twilio.voice.call' } };
  await mockPhone.deliver(call);
  expect(mockPhone.handedOver).toEqual([]);

  await callLine.open('');
  let hasEnded = false;
  const ringing = mockPhone.deliver(call).then(() => (hasEnded = true));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect([mockPhone.handedOver, hasEnded]).toEqual([['twilio.voice.call'], false]);
  mockPhone.answer();
  await ringing;
});
