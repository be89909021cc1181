import { trackingNumberIn } from './trackingNumber';

test.each([
  ['Parcel arrived. Tracking number: 1Z-99 A', '1Z99A'],
  ['Tracking number 9400 1118 9956. Bring your key.', '940011189956'],
  ['Tracking number: JD0146\nAt the front desk', 'JD0146'],
  ['Tracking number: JD01 Front desk', 'JD01'],
  ['Tracking number: 9400 1118 9956 USPS', '940011189956'],
  ['Tracking number (UPS): 1Z 999 AA1 01', '1Z999AA101'],
  ['Tracking number: TBA 3055 1234', 'TBA30551234'],
  ['Tracking number: ask the desk', 'Trackingnumberaskthedesk'],
  ['Your tracking number is 5', null],
  [undefined, null],
])('%j holds the number %j', (text, number) => {
  expect(trackingNumberIn(text)).toBe(number);
});
