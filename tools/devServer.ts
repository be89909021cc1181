import { connect } from 'node:net';
import { Hono } from 'hono';
import { proxy } from 'hono/proxy';
import { createSandbox } from '../sandbox/app.ts';
import { listen, pageWithSettings, sessionsFile } from '../sandbox/main.ts';

/*
 * The server of `npm run dev`: the sandbox answers what it knows, the bundler the rest. It starts
 * anew when a file of the sandbox changes, and open pages then load again.
 */
const [port, bundler] = process.argv.slice(2).map(Number);

const loadAgain = `<script>
  let wasOpen = false;
  new EventSource('/sandbox/push/events').onopen = () => {
    if (wasOpen) location.reload();
    wasOpen = true;
  };
</script>`;

const sandbox = createSandbox({ sessionsFile }).app;
const app = new Hono();
app.all('*', async (c) => {
  const answer = await sandbox.fetch(c.req.raw, c.env);
  const isOurs = /^\/(api|sandbox)\//.test(c.req.path);
  if (isOurs || answer.status !== 404) return answer;
  const file = await proxy(
    `http://localhost:${bundler}${c.req.url.slice(new URL(c.req.url).origin.length)}`,
    c.req,
  );
  if (!file.headers.get('content-type')?.includes('text/html')) return file;
  return c.html(pageWithSettings(await file.text(), c.req.header('host') ?? '') + loadAgain);
});

const server = await listen(app, port);
// The page hears of changed files through a socket.
server.on('upgrade', (request, socket, head) => {
  const target = connect(bundler, 'localhost', () => {
    const headers = request.rawHeaders.map((text, i) => text + (i % 2 ? '\r\n' : ': ')).join('');
    target.write(`GET ${request.url} HTTP/1.1\r\n${headers}\r\n`);
    target.write(head);
    target.pipe(socket).pipe(target);
  });
  target.on('error', () => socket.destroy());
  socket.on('error', () => target.destroy());
});
