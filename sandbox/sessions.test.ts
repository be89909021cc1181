import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createSandbox } from './app';

test('people stay signed in when the server starts anew, until they are gone', async () => {
  const sessionsFile = join(mkdtempSync(join(tmpdir(), 'sandbox-')), 'sessions.json');
  const first = createSandbox({ sessionsFile });
  const { token } = await (
    await first.app.request('/api/session', {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: 'email=resident%40example.com&password=Welcome1',
    })
  ).json();

  const statusOf = async ({ app }: typeof first) =>
    (await app.request('/api/client', { headers: { token } })).status;
  expect(await statusOf(createSandbox({ sessionsFile }))).toBe(200);

  first.world.sessions.delete(token);
  expect(await statusOf(createSandbox({ sessionsFile }))).toBe(401);
});
