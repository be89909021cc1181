/*
 * Drives the whole sandbox through its HTTP routes to check who may see and move cars, and in
 * which order. Each visit builds its own sandbox, so changes made in one test do not reach the
 * other.
 */
import { createSandbox } from '../app';

function visit(email: string) {
  const { app, world } = createSandbox();
  world.sessions.set(
    'key',
    world.accounts.find((one) => one.email === email)!,
  );
  // The session is planted above under "key", so no sign-in is needed. A body turns the request
  // into a POST.
  return (path: string, body?: object) =>
    app.request(path, {
      headers: { token: 'key' },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    });
}

test('residents find their own cars and those of their guests, and lead none on', async () => {
  const ask = visit('resident@example.com');
  const found: { licensePlate: string }[] = await (await ask('/api/valet/vehicle')).json();
  const plates = found.map(({ licensePlate }) => licensePlate);
  expect(plates).toEqual(['CK 48213', 'MAYA 7', 'JEN 2045', 'RD 90577']);
  expect((await ask('/api/valet/vehicle/1/request', {})).status).toBe(403);
});

test('a car takes one step after the other, as its building wants it', async () => {
  const ask = visit('valet@example.com');
  const step = async (id: number, action: string) =>
    (await ask(`/api/valet/vehicle/${id}/${action}`, {})).status;
  // Car 9 is still checked in, and "assign" begins only at "requested".
  expect(await step(9, 'assign')).toBe(409);
  await ask('/sandbox/building/1', { valet: { paymentRequired: true } });
  expect(await step(9, 'request')).toBe(409);
  await ask('/sandbox/building/1', { valet: { paymentRequired: false } });
  expect(await step(9, 'request')).toBe(200);
  // Arrived, but not paid.
  expect(await step(8, 'check-out')).toBe(409);
});
