import { fireEvent, screen } from '@testing-library/react-native';

/* What a person does with a screen: they find things by the names that a screen reader says. */

export const button = (name: string | RegExp) => screen.findByRole('button', { name });

export const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }));

export const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

export const see = async (text: string | RegExp) =>
  expect(await screen.findByText(text)).toBeOnTheScreen();
