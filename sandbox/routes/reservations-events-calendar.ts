import { Hono } from 'hono';
import { html } from 'hono/html';
import { bodyOf } from '../server.ts';

type Entry = {
  title: string;
  startDate: string;
  endDate: string;
  allDay: boolean;
  location?: string;
  notes?: string;
};

/** The times are those of whoever reads the page, as on a phone. */
const entry = ({ title, startDate, endDate, allDay, location, notes }: Entry) => html`
  <article>
    <b>${title}</b>
    <p>
      <time data-days="${allDay}" datetime="${startDate}">${startDate}</time> –
      <time data-days="${allDay}" datetime="${endDate}">${endDate}</time>
    </p>
    ${location ? html`<p>${location}</p>` : ''} ${notes ? html`<p>${notes}</p>` : ''}
  </article>
`;

const page = (entries: Entry[], isGranted: boolean) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>The phone’s calendar</title>
        <style>
          body {
            max-width: 640px;
            margin: 0 auto;
            padding: 16px;
            font: 16px/1.5 system-ui;
            color: #282828;
            background: #f6f5f5;
          }
          article {
            margin: 16px 0;
            padding: 16px;
            border-radius: 8px;
            background: #fff;
          }
          p {
            margin: 8px 0 0;
            overflow-wrap: anywhere;
          }
          button {
            min-height: 44px;
            padding: 0 16px;
          }
        </style>
      </head>
      <body>
        <h1>The phone’s calendar</h1>
        <form method="post" action="/sandbox/calendar/settings">
          <p>The app ${isGranted ? 'may' : 'may not'} add entries.</p>
          <p>
            <button name="isGranted" value="${!isGranted}">
              ${isGranted ? 'Refuse the permission' : 'Give the permission'}
            </button>
          </p>
        </form>
        ${entries.length > 0 ? entries.map(entry) : html`<p>Nothing has been added yet.</p>`}
        <script>
          for (const time of document.querySelectorAll('time')) {
            const style = time.dataset.days === 'true' ? {} : { timeStyle: 'short' };
            time.textContent = new Date(time.dateTime).toLocaleString('en-US', {
              dateStyle: 'full',
              ...style,
            });
          }
        </script>
      </body>
    </html>`;

/** Stands in for the calendar of a phone, with its dialog, permission and settings. */
export const calendarRoutes = () => {
  const routes = new Hono();
  const entries: Entry[] = [];
  let isGranted = true;

  routes.get('/', (c) => c.html(page(entries, isGranted)));
  routes.post('/settings', async (c) => {
    isGranted = (await c.req.parseBody()).isGranted === 'true';
    return c.redirect('/sandbox/calendar', 303);
  });
  routes.post('/permission', (c) => c.json({ isGranted }));
  routes.get('/entries', (c) => c.json(entries));
  routes.post('/entries', async (c) => {
    entries.push((await bodyOf(c)) as Entry);
    return c.json({ action: 'SAVED' });
  });
  return routes;
};
