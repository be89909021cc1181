import { createServer } from 'node:net';
import { fail } from './setUp.mjs';

const isFree = (port: number) =>
  new Promise((resolve) => {
    const probe = createServer().once('error', () => resolve(false));
    probe.listen(port, process.env.HOST || '127.0.0.1', () => probe.close(() => resolve(true)));
  });

/** The port that PORT asks for, once it is known to be free. */
export async function getPort() {
  const port = Number(process.env.PORT || 4100);
  if (!(port > 0 && port < 65535)) fail('PORT must be a number below 65535.');
  if (!(await isFree(port))) {
    fail(`Port ${port} is in use. Stop what runs there, or set another one, such as PORT=4200.`);
  }
  return port;
}
