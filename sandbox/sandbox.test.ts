import { createSandbox } from './app';
import { at } from './clock';
import { pageWithSettings } from './main';
import { PROMISED } from './promised/all';
import { shapeOf } from './promised/promised';

/** A fresh sandbox in which one person is signed in. */
function visit(email: string) {
  const sandbox = createSandbox();
  const person = sandbox.world.accounts.find((one) => one.email === email);
  if (!person) throw new Error(`Nobody has the address ${email}.`);
  sandbox.world.sessions.set('key', person);
  return { ...sandbox, person, headers: { token: 'key' } };
}

test('an answer can get lost after the work is done', async () => {
  const { app, next, person, headers } = visit('resident@example.com');
  const body = new FormData();
  body.append('firstName', 'Amaya');
  next({ path: '/api/client', lose: true });
  const edit = () => app.request('/api/client/101', { method: 'PUT', body, headers });
  await expect(edit()).rejects.toThrow('The connection was lost.');
  expect(person.firstName).toBe('Amaya');
  expect((await edit()).status).toBe(200);
});

test('a file that a form brings is found under its stored name, in parts too', async () => {
  const { app, person, headers } = visit('resident@example.com');
  const body = new FormData();
  body.append('avatar', new File(['a new face'], 'Me & Bo.png', { type: 'image/png' }));
  await app.request('/api/client/101', { method: 'PUT', body, headers });
  const get = (range = '') =>
    app.request(`/tolvary-avatar/avatar/${person.avatar}`, {
      headers: { range },
    });
  const whole = await get();
  expect([whole.headers.get('content-type'), await whole.text()]).toEqual([
    'image/png',
    'a new face',
  ]);
  expect(await (await get('bytes=2-4')).text()).toBe('new');
});

test('a building changes for people who are signed in', async () => {
  const { app, headers } = visit('manager@example.com');
  const change = (body: object) =>
    app.request('/sandbox/building/2', { method: 'POST', body: JSON.stringify(body) });
  await change({ building: { packageRoomAvailable: true }, packages: { d2dMode: true } });
  const ask = async (path: string) => (await app.request(path, { headers })).json();
  expect(await ask('/api/building/2')).toMatchObject({
    name: 'Quiet Mews',
    packageRoomAvailable: true,
  });
  expect(await ask('/api/packages/settings?buildingId=2')).toMatchObject({ d2dMode: true });
  expect((await change({ package: {} })).status).toBe(422);
});

test('an activity earns points as often as it may, while the building has points', () => {
  const { world } = createSandbox();
  const [resident] = world.accounts;
  const { loyalty } = world.settings[1];
  loyalty.isPointsAccumulationEnabled = false;
  expect(world.rewards.credit(resident, 'maintenance:request')).toBe(false);
  loyalty.isPointsAccumulationEnabled = true;
  expect(world.rewards.credit(resident, 'maintenance:request')).toBe(true);
  expect(world.rewards.credit(resident, 'maintenance:request')).toBe(false);
});

test('no promise hides that of another call', () => {
  const hidden = Object.keys(PROMISED).filter((call) => shapeOf(PROMISED, call) !== PROMISED[call]);
  expect(hidden).toEqual([]);
});

test("a page gets the settings of a browser, not the vendors' keys", () => {
  Object.assign(process.env, { APP_NAME: 'Elsewhere', BRIVO_SDK_CLIENT_SECRET: 'hush' });
  const page = pageWithSettings('<title></title>', 'localhost');
  expect(page).toContain('"APP_NAME":"Elsewhere"');
  expect(page).not.toContain('hush');
});

test("dates follow the building's clock, over a change to summer time too", () => {
  jest.useFakeTimers({ now: new Date('2026-03-08T05:30:00Z') });
  try {
    // Still Saturday in Chicago; the clock changes in the night to Sunday.
    expect(at('14:00')).toBe('2026-03-07T20:00:00.000Z');
    expect(at('14:00', 1)).toBe('2026-03-08T19:00:00.000Z');
    expect(at('14:00', 0, 'America/New_York')).toBe('2026-03-08T18:00:00.000Z');
  } finally {
    jest.useRealTimers();
  }
});
