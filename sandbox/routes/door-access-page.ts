/*
 * Shows the doors of the shared world and lets a tester choose what the phone meets next. The page
 * lists the openings that the vendors' routes and modules have recorded, and the form sets
 * `doors.phoneMeets`, which also decides the answer about Bluetooth and whether some modules find
 * a lock.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { PHONE_TROUBLES, type PhoneTrouble } from '../doors.ts';
import type { Routes } from '../server.ts';
import { page } from './webApp.ts';

/** Who has opened what, and what the simulated phone meets at the next door. */
export const doorsPage: Routes = ({ doors }) => {
  const routes = new Hono();

  // The current trouble is read at each request, so the selected option shows changes made since
  // the last one. Choosing an option submits the form; the button does so without scripts.
  routes.get('/', (c) =>
    c.html(
      page(
        'Doors',
        html`<h1>Doors</h1>
          <form method="post">
            <p>
              <label>
                The phone meets
                <select name="trouble" onchange="this.form.submit()">
                  ${PHONE_TROUBLES.map(
                    (trouble) =>
                      html`<option ${trouble === doors.phoneMeets ? 'selected' : ''}>
                        ${trouble}
                      </option>`,
                  )}
                </select>
              </label>
              <button>Set</button>
            </p>
          </form>
          <h2>Opened</h2>
          ${doors.openings.length === 0 ? html`<p>No door has been opened yet.</p>` : ''}
          <ol>
            ${doors.openings.map(
              ({ vendor, door, person, at }) => html`
                <li>
                  <b>${door}</b> (${vendor}), ${person},
                  <time>${new Date(at).toLocaleTimeString('en-US')}</time>
                </li>
              `,
            )}
          </ol>`,
      ),
    ),
  );

  routes.post('/', async (c) => {
    const { trouble } = await c.req.parseBody();
    // A value outside the known list is ignored, and the page is shown again unchanged.
    if (PHONE_TROUBLES.includes(trouble as PhoneTrouble))
      doors.phoneMeets = trouble as PhoneTrouble;
    // After the redirect the browser loads the page with GET, so a reload does not send the form
    // again.
    return c.redirect(c.req.path);
  });

  // Where the vendors' sign-in pages lead. On a phone the app takes the address before it opens.
  routes.get('/signed-in', (c) => c.html(page('Signed in', html`<p>You are signed in.</p>`)));

  return routes;
};
