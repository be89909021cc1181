import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { DemoAccount } from '../data/accounts.ts';
import { vendorAccount } from '../doors.ts';
import { refuse } from '../server.ts';
import type { World } from '../world.ts';
import { page } from './webApp.ts';

/** The page leads on without a step of its own in the browser's history, which the app's steps share. */
const SEND = `
  document.forms[0].addEventListener('submit', async (event) => {
    event.preventDefault();
    const answer = await fetch(location.href, { method: 'POST', body: new FormData(event.target) });
    if (answer.ok) return location.replace(answer.url);
    document.querySelector('[role=alert]').textContent = (await answer.json()).message;
  });
`;

/**
 * A vendor's own page to sign in, which leads back with a code. `take` exchanges that, once, for the
 * person and what the address of the page had said.
 */
export function signInPages(world: World, vendor: string) {
  const routes = new Hono();
  const codes = new Map<
    string,
    { person: DemoAccount; given: Record<string, string | undefined> }
  >();

  routes.get('/', (c) =>
    c.html(
      page(
        `Sign in to ${vendor}`,
        html`<h1>Sign in to ${vendor}</h1>
          <form method="post">
            <p>
              <label
                >Email<br /><input name="email" type="email" autocomplete="off" required
              /></label>
            </p>
            <p>
              <label>Password<br /><input name="password" type="password" required /></label>
            </p>
            <button>Sign in</button>
            <p role="alert"></p>
          </form>
          ${raw(`<script>${SEND}</script>`)}`,
      ),
    ),
  );

  routes.post('/', async (c) => {
    const { email, password } = await c.req.parseBody();
    const code = randomUUID();
    codes.set(code, { person: vendorAccount(world, email, password), given: c.req.query() });
    return c.redirect(`${c.req.query('redirect_uri')}?code=${code}`);
  });

  const take = (code: unknown) => {
    const taken = codes.get(String(code));
    if (!taken) throw refuse(400, 'This code is not valid.');
    codes.delete(String(code));
    return taken;
  };
  return { routes, take };
}
