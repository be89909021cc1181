import { EMPTY_FORM, isCreateEnabled, toRequest, type FormState } from './formState';

const UNIT: FormState['location'] = { type: 'unit', name: '101', phase: null };
const TYPES: FormState['location'] = {
  type: 'unit-types',
  name: [{ value: 'Loft', label: 'Loft' }],
  phase: null,
};
const ONCE: FormState['frequency'] = {
  type: 'one-time',
  repeat: null,
  startDate: '2027-05-01',
  endDate: null,
};
const WEEKLY = { ...ONCE, type: 'recurring' as const, repeat: 'weekly' };
const form = (location = UNIT, frequency = EMPTY_FORM.frequency): FormState => ({
  ...EMPTY_FORM,
  location,
  frequency,
});

test.each([
  ['template', form(), [], true],
  ['template', form({ ...UNIT, name: '' }), [], false],
  ['template', form(), ['north'], false],
  ['template', form({ ...UNIT, phase: 'north' }), ['north'], true],
  ['schedule', form(), [], false],
  ['schedule', form(UNIT, ONCE), [], true],
  ['schedule', form(UNIT, ONCE), ['north'], false],
  ['schedule', form(TYPES, ONCE), ['north'], true],
  ['schedule', form({ ...TYPES, name: [] }, ONCE), [], false],
  ['schedule', form(UNIT, { ...ONCE, type: 'recurring' }), [], false],
  ['schedule', form(UNIT, WEEKLY), [], false],
  ['schedule', form(UNIT, { ...WEEKLY, endDate: '2027-06-01' }), [], true],
] as const)(
  '%s with %j and the phases %j can be created: %s',
  (option, state, phases, expected) => {
    expect(isCreateEnabled(option, state, [...phases])).toBe(expected);
  },
);

test('days are sent as those that were chosen', () => {
  const template = { id: 3, name: 'Fire safety', buildingId: 1 };
  const state = form(TYPES, { ...WEEKLY, endDate: '2027-06-01' });
  expect(toRequest('schedule', template, state)).toEqual({
    templateId: 3,
    buildingId: 1,
    locationType: 'unit-types',
    locationValue: ['Loft'],
    assigneeIds: [],
    date: Date.UTC(2027, 4, 1),
    recurrenceType: 'weekly',
    recurrenceEndDate: Date.UTC(2027, 5, 1, 23, 59, 59, 999),
  });
  expect(toRequest('template', template, form())).toEqual({
    templateId: 3,
    buildingId: 1,
    locationType: 'unit',
    locationValue: '101',
    assigneeIds: [],
    date: new Date().setHours(23, 59, 59, 999),
  });
});
