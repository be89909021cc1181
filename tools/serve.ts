import { createServer } from 'node:net';
import { accounts } from '../sandbox/data/accounts.ts';
import { startServer } from '../sandbox/main.ts';
import { buildWeb } from './buildWeb.ts';
import { fail } from './setUp.mjs';

const port = Number(process.env.PORT || 4100);
if (!Number.isInteger(port) || port < 1 || port > 65535) fail('PORT must be a number up to 65535.');

const inUse = `Port ${port} is in use. Stop what runs there, or choose another one: PORT=4101 npm start`;
const isFree = () =>
  new Promise((resolve) => {
    const probe = createServer().once('error', () => resolve(false));
    probe.listen(port, process.env.HOST || '127.0.0.1', () => probe.close(() => resolve(true)));
  });

/** The bundler's own words for what is wrong, without its stack. */
const reasonOf = ({ message }: Error) =>
  /Bundling failed.*\n(.+)/.exec(message)?.[1] ?? /^.*error.*$/im.exec(message)?.[0] ?? message;

if (!(await isFree())) fail(inUse);

const web = await buildWeb().catch((error: Error) =>
  fail(`The app could not be built: ${reasonOf(error)}`),
);
await startServer({ port, web }).catch(() => fail(inUse));

const demo = accounts().map(({ role, email, isDeactivated }) => {
  const note = isDeactivated ? ' (deactivated)' : '';
  return `  ${role.padEnd(16)}${email}${note}`;
});
console.log(`
The app runs at http://localhost:${port}

Demo accounts, each with the password Welcome1:
${demo.join('\n')}

Stop it with Ctrl+C.`);
