import { Linking } from 'react-native';
import { openAddress } from './openAddress';

const openURL = jest.spyOn(Linking, 'openURL');
beforeEach(() => openURL.mockReset().mockResolvedValue());

test.each([
  ['https://example.com/a b', 'https://example.com/a%20b'],
  ['HTTP://example.com', 'HTTP://example.com'],
  ['example.com/menu?x=1', 'https://example.com/menu?x=1'],
  ['example.com:8080/menu', 'https://example.com:8080/menu'],
  ['//example.com', 'https://example.com'],
])('opens %s', async (address, opened) => {
  expect(await openAddress(address)).toBe(true);
  expect(openURL.mock.calls).toEqual([[opened]]);
});

test.each([
  'javascript:alert(1)',
  ' java\nscript:alert(1)',
  'file:///etc/hosts',
  'intent://scan/#Intent;end',
  'data:text/html,hello',
  'tel:5551234567',
  'https:\\\\example.com',
  '/amenities',
  'ask at the desk',
  '',
  null,
])('refuses %j', async (address) => {
  expect(await openAddress(address)).toBe(false);
  expect(openURL).not.toHaveBeenCalled();
});

test('opens the schemes that are asked for, and only these', async () => {
  expect(await openAddress('tel:5551234567', { schemes: ['tel'] })).toBe(true);
  expect(await openAddress('https://example.com', { schemes: ['tel'] })).toBe(false);
});

test.each([
  ['tel: +1 (312) 555-0102', 'tel:+13125550102'],
  ['tel:(312) 555-0140 ext. 12', 'tel:3125550140'],
  ['tel:24/7 desk: 1.312.555.0140 #12', 'tel:13125550140'],
  ['tel:312/555-0140 / 555-0141 (24/7)', 'tel:3125550140'],
  ['tel:555-0140 x12', 'tel:5550140'],
  ['tel:+44 (0)20 7946 0958', 'tel:+442079460958'],
  ['tel:442079460958', 'tel:442079460958'],
  ['tel:24/7: +44 20 7946 0958 / +44 20 7946 0959', 'tel:+442079460958'],
  ['tel:(312) 555-0140, from abroad +44 20 7946 0958', 'tel:3125550140'],
  ['tel:+1 312 555 0102 / +44 20 7946 0958', 'tel:+13125550102'],
  ['tel:312;phone-context=x,*21*9#', 'tel:312'],
  ['sms:312 555 0102?body=Hi', 'sms:3125550102'],
  [
    'mailto:maya@example.com?cc=all@example.com',
    'mailto:maya@example.com%3Fcc%3Dall%40example.com',
  ],
  ['mailto:a@b.co?subject=The fridge & I', 'mailto:a@b.co?subject=The%20fridge%20%26%20I'],
])('opens of %s no more than a contact', async (address, opened) => {
  await openAddress(address, { schemes: ['tel', 'sms', 'mailto'] });
  expect(openURL.mock.calls).toEqual([[opened]]);
});

test('tells when nothing on the device opens the address', async () => {
  openURL.mockRejectedValue(new Error('No app for it'));
  expect(await openAddress('https://example.com')).toBe(false);
});
