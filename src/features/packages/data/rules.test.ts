import { getAvailableTimeSlots, getProperDeliveryHoursFormat, slotsToCome } from './deliverySlots';
import { detectTrackingNumber, readBarcode } from './trackingNumbers';

test.each([
  ['SHIP TO\n1Z 999 AA1 01 2345 6784\nMaya', 'ups', '1Z999AA10123456784'],
  ['TBA 305512340987', 'amazon', 'TBA305512340987'],
  ['9400110200881234567890', 'usps', '9400110200881234567890'],
  ['9612345678901234567890', 'fedex', '9612345678901234567890'],
  // Two carriers on one label: the order of the patterns decides.
  ['4287650913\n794612358745', 'fedex', '794612358745'],
  ['Fragile\nApt 1204', undefined, undefined],
])('reads %j as a package by %s', (ocr, carrier, trackingNumber) => {
  expect(detectTrackingNumber(ocr)).toEqual({ ocr, carrier, trackingNumber });
});

test.each([
  ['420606079400110200881234567890', 'usps', '9400110200881234567890'],
  ['\x1d420606071204\x1d9205590200881234567890', 'usps', '9205590200881234567890'],
  ['(420) 60607 (92) 612999888811110000123456', 'usps', '92612999888811110000123456'],
  ['EJ123456789US', 'usps', 'EJ123456789US'],
  ['9622001900000000000000794612358745', 'fedex', '794612358745'],
  ['1001901781990001000300794612358745', 'fedex', '794612358745'],
  ['(96)11020987654312345672', 'fedex', '987654312345672'],
  ['1Z999AA10123456784', 'ups', '1Z999AA10123456784'],
  ['TBA 305512340987', 'amazon', 'TBA305512340987'],
  ['JJD014600003651483241', 'dhl', 'JD014600003651483241'],
  ['LK-2207/B', 'other', 'LK2207B'],
])('takes from the barcode %j what stands on the label: %s %s', (code, carrier, trackingNumber) => {
  expect(readBarcode(code)).toEqual({ carrier, trackingNumber });
});

test.each([
  ['42060607'],
  ['(420) 606071204'],
  ['42184060607'],
  ['2LUS60607+48000001'],
  ['https://www.ups.com/track?tracknum=1Z999AA10123456784'],
  ['[)>\x1e01\x1d96606071204\x1d840\x1d003\x1d1Z12345677\x1dUPSN\x1d999AA1\x1d002\x1e\x04'],
  ['[)>\x1e01\x1d0260607\x1d840\x1d019\x1d7946123587450201\x1dFDEG\x1d1234567\x1e\x04'],
  [' '],
])('finds no number in the code %j', (code) => expect(readBarcode(code)).toBeNull());

test.each([
  [540, 1020, 3, '540-720 720-900 900-1020'],
  [480, 1000, 2, '480-600 600-720 720-840 840-960 960-1000'],
  [540, 1020, 0, '540-1020'],
  [1020, 540, 3, ''],
])('divides the hours from %i to %i into slots of %i', (start, end, hours, expected) => {
  const slots = getAvailableTimeSlots(start, end, hours);
  expect(slots.map((slot) => `${slot.start}-${slot.end}`).join(' ')).toBe(expected);
});

test('writes a slot as people say it', () => {
  expect(getProperDeliveryHoursFormat(540, 720, 3)).toBe('09:00AM-12:00PM');
  expect(getProperDeliveryHoursFormat(960, 1020, 2)).toBe('04:00PM-05:00PM');
  expect(getProperDeliveryHoursFormat(540, 1080, 0)).toBe('09:00AM-06:00PM');
  expect(getProperDeliveryHoursFormat(0, null, undefined)).toBe('12:00AM');
});

test("offers only what hasn't begun by the building's clock", () => {
  // Half past one in the afternoon of a Monday in Chicago.
  jest.useFakeTimers({ now: new Date('2025-03-10T18:30:00Z') });
  try {
    const settings = {
      businessHours: [{ name: 'Mo', startTime: 810, endTime: 1020 }],
      deliverySlotLength: 1,
    };
    const starts = (day: string, zone = 'America/Chicago') =>
      slotsToCome(settings, day, zone, Date.now()).map(({ start }) => start);
    expect(starts('2025-03-10')).toEqual([810, 870, 930, 990]);
    expect(starts('2025-03-10', 'America/New_York')).toEqual([870, 930, 990]);
    expect(starts('2025-03-11')).toEqual([]);
    expect(starts('2025-03-17')).toHaveLength(4);
    expect(starts('2025-03-03')).toEqual([]);
  } finally {
    jest.useRealTimers();
  }
});
