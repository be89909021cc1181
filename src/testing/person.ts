import { fireEvent, screen } from '@testing-library/react-native';

/* What a person does with a screen: they find things by the names that a screen reader says. */

/** What isn't there is missed among what a person reads: the whole tree has thousands of lines. */
const onTimeout = (error: Error) => {
  const isText = (part: unknown) => typeof part !== 'object';
  const texts = screen
    .queryAllByText(/\S/)
    .map(({ props }) => [props.children].flat().filter(isText).join(''));
  const names = screen
    .queryAllByLabelText(/\S/)
    .map(({ props }) => `<${props.accessibilityLabel}>`);
  const said = [error.message, '', ...new Set([...texts, ...names])].join('\n');
  error.stack = error.stack?.replace(error.message, said);
  error.message = said;
  return error;
};

export const button = (name: string | RegExp) =>
  screen.findByRole('button', { name }, { onTimeout });

export const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }, { onTimeout }));

export const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label, {}, { onTimeout }), text);

export const see = async (text: string | RegExp) =>
  expect(await screen.findByText(text, {}, { onTimeout })).toBeOnTheScreen();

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
