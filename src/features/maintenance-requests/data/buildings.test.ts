import type { UserRecord } from '@/core/session/records';
import {
  getBuildingColor,
  getBuildingIds,
  getMaintenanceIntegration,
  getRequestBuilding,
} from './buildings';
import { getRequestBody } from './requestBody';
import { NEW_VALUES } from './values';

const realPage = { id: 1, name: 'Aster Court', realPagePropertyId: 'r', yardiPropertyId: 'y' };
const yardi = { id: 2, name: 'Cedar Row', yardiPropertyId: 'y' };
const resman = { id: 3, name: 'Elm Square', resmanPropertyId: 'p', resmanAccountId: 'a' };
const known = { realPageId: '7', yardiId: '7', resmanId: '7' };

const user = (role: string, fields: Partial<UserRecord>) =>
  ({ id: 9, user: { role }, ...fields }) as UserRecord;

test.each([
  [
    'a resident whom both systems know',
    user('Client', { buildingId: realPage, ...known }),
    'realPage',
  ],
  [
    'one whom only the second knows',
    user('Client', { buildingId: realPage, yardiId: '7' }),
    'yardi',
  ],
  ['one whom none knows', user('Client', { buildingId: realPage }), null],
  ['one whose building is only a number', user('Client', { buildingId: 1, ...known }), null],
  [
    'a building without one of its three ids',
    user('Client', { buildingId: resman, ...known }),
    null,
  ],
  [
    'a manager who has yet to choose',
    user('PropertyManager', { buildingIds: [realPage, yardi] }),
    null,
  ],
  ['a manager with one building', user('PropertyManager', { buildingIds: [yardi] }), 'yardi'],
  ['staff without a list of buildings', user('Staff', { buildingId: yardi }), 'yardi'],
])('%s', (_, person, system) => {
  expect(getMaintenanceIntegration(person)).toBe(system);
});

test('the chosen building decides, wherever the manager belongs', () => {
  const manager = user('PropertyManager', { buildingId: realPage, buildingIds: [realPage, yardi] });
  expect(getMaintenanceIntegration(manager, 1)).toBe('realPage');
  expect(getMaintenanceIntegration(manager, 2)).toBe('yardi');
  expect(getRequestBuilding(user('Staff', { buildingId: 5 }))?.id).toBe(5);
});

test('a request is never filed for the one building that is left in place of the chosen one', () => {
  const manager = user('PropertyManager', { buildingIds: [yardi] });
  const chosen = { ...NEW_VALUES, buildingId: 1 };
  expect(getRequestBody(null, chosen, manager)).toMatchObject({ buildingId: 1 });
  expect(getRequestBody(null, NEW_VALUES, manager)).toMatchObject({ buildingId: 2 });
  const withUnit = { ...chosen, simpleResident: { buildingId: 2, unit: '3' } };
  expect(getRequestBody(null, withUnit, manager)).toMatchObject({ buildingId: 2, unit: '3' });
});

test('a shift manager works for the own building, and each building has its colour', () => {
  const buildings = { buildingId: yardi, buildingIds: [realPage, yardi, resman] };
  expect(getBuildingIds(user('ShiftManager', buildings))).toEqual([2]);
  expect(getBuildingIds(user('PropertyManager', buildings))).toEqual([1, 2, 3]);
  const sixteen = Array.from({ length: 16 }, (_, id) => id);
  expect([0, 14, 15, 99].map((id) => getBuildingColor(sixteen, id))).toEqual([
    '#5857E7',
    '#00BCD4',
    'black',
    'black',
  ]);
});
