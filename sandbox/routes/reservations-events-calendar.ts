/*
 * Keeps a list of calendar entries and a permission flag in memory, and offers them both as JSON
 * for the app and as a page for a person. Both values belong to one call of calendarRoutes, so
 * each router has its own calendar. The page's form posts to the settings route, which changes the
 * flag and leads back to the page.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from '../page.ts';
import { bodyOf } from '../server.ts';

/**
 * Dates travel as texts and are parsed only in the browser, so they need a form that the Date
 * constructor understands.
 */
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

/**
 * The server prints the date texts as they came, and the script replaces them after loading,
 * because only the browser knows its reader's time zone.
 */
const calendarPage = (entries: Entry[], isGranted: boolean) =>
  page(
    'The phone’s calendar',
    html`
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
    `,
  );

/** Stands in for the calendar of a phone, with its dialog, permission and settings. */
export const calendarRoutes = () => {
  const routes = new Hono();
  const entries: Entry[] = [];
  // The permission is given from the start, until the settings form changes it.
  let isGranted = true;

  routes.get('/', (c) => c.html(calendarPage(entries, isGranted)));
  routes.post('/settings', async (c) => {
    // Form fields are texts. Only exactly 'true' grants the permission; any other value, or none,
    // takes it away.
    isGranted = (await c.req.parseBody()).isGranted === 'true';
    // Status 303 makes the browser fetch the page with GET, so reloading doesn't post the form
    // again.
    return c.redirect('/sandbox/calendar', 303);
  });
  // Reports the flag without changing it.
  routes.post('/permission', (c) => c.json({ isGranted }));
  routes.get('/entries', (c) => c.json(entries));
  routes.post('/entries', async (c) => {
    entries.push((await bodyOf(c)) as Entry);
    return c.json({ action: 'SAVED' });
  });
  return routes;
};
