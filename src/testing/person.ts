import { fireEvent, screen } from '@testing-library/react-native';

/* What a person does with a screen: they find things by the names that a screen reader says. */

export const button = (name: string | RegExp) => screen.findByRole('button', { name });

export const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }));

export const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

export const see = async (text: string | RegExp) =>
  expect(await screen.findByText(text)).toBeOnTheScreen();

/** Draws on the pad, as with a finger. */
export async function sign() {
  const touch = { touchActive: true, currentPageX: 0, currentPageY: 0, currentTimeStamp: 1 };
  const event = {
    nativeEvent: { locationX: 5, locationY: 5, touches: [], changedTouches: [] },
    touchHistory: {
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: 1,
      touchBank: [touch],
    },
  };
  const pad = await screen.findByTestId('signaturePad');
  await fireEvent(pad, 'responderGrant', event);
  await fireEvent(pad, 'responderRelease', event);
}
