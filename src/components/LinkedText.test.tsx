import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { LinkedText } from './LinkedText';

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();

test.each([
  ['Write to front.desk@larkspur.example.', ['mailto:front.desk@larkspur.example']],
  ['Call (312) 555-0102 (24 hours), 1-800-555-0199', ['tel:3125550102', 'tel:18005550199']],
  [
    '312.555.0102/13125550103 or +44 20 7946 0958!',
    ['tel:3125550102', 'tel:13125550103', 'tel:+442079460958'],
  ],
  ['May 5, 2026-05-05 10:30, 60601-1234, $1250.00, 9400111899223197428490, 1Z9993125550102', []],
])('%s', async (text, addresses) => {
  openURL.mockClear();
  await render(<LinkedText>{text}</LinkedText>);
  expect(screen.getByText(text)).toBeOnTheScreen();
  for (const link of screen.queryAllByRole('link')) await fireEvent.press(link);
  expect(openURL.mock.calls.flat()).toEqual(addresses);
});
