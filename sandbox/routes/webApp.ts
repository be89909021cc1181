/*
 * Lists a building's grocery markets for staff and serves the small web pages that the app opens:
 * a package room with a camera, and a market with a basket. Both pages share one frame, made by
 * page, and add their own script at the end of the content. They keep nothing on the server and
 * ask for no session; only the list of links checks a role.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { groceryMarkets, groceryProducts } from '../data/webApp.ts';
import { buildingOf, personWithRole, type Routes } from '../server.ts';

/** The markets of a building; their pages are the ones below. */
export const webAppRoutes: Routes = (world) => {
  const routes = new Hono();
  const markets = groceryMarkets();

  routes.get('/market-shop/link', (c) => {
    const roles = ['Staff', 'PropertyManager', 'ShiftManager', 'Valet', 'Trainer'] as const;
    // The role is checked before the building is settled. Residents are not among these roles, so
    // the list is refused to them.
    const wanted = buildingOf(personWithRole(world, c, ...roles), c.req.query('buildingId'));
    const own = markets.filter((market) => market.buildingId === wanted);
    // A link stored as a path becomes a full address on the host that was asked, while one that is
    // already complete stays as it is.
    return c.json(own.map((market) => ({ ...market, link: new URL(market.link, c.req.url).href })));
  });

  return routes;
};

/**
 * The html helper escapes plain strings and inserts nested html templates as markup. Callers
 * therefore build the content with html; passed as a plain string, its tags would show up as text.
 */
export const page = (title: string, content: unknown) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          body {
            max-width: 640px;
            margin: 0 auto;
            padding: 20px;
            font: 16px/1.5 system-ui;
            color: #282828;
            background: #f9f8f8;
          }
          h1 {
            margin: 0 0 4px;
            font-size: 24px;
          }
          p {
            margin: 0 0 16px;
            color: #646464;
          }
          ul {
            margin: 20px 0;
            padding: 0;
            list-style: none;
          }
          li {
            display: flex;
            align-items: center;
            justify-content: space-between;
            gap: 12px;
            min-height: 44px;
            padding: 8px 16px;
            border-radius: 8px;
            background: #fff;
          }
          li + li {
            margin-top: 8px;
          }
          button {
            min-height: 44px;
            padding: 0 20px;
            border: 0;
            border-radius: 8px;
            font: inherit;
            color: #fff;
            background: #14255b;
          }
          video {
            display: block;
            width: 100%;
            aspect-ratio: 4 / 3;
            margin-bottom: 12px;
            border-radius: 12px;
            object-fit: cover;
            background: #282828;
          }
          a {
            display: inline-block;
            padding: 12px 0;
            color: #14255b;
          }
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html>`;

/**
 * Runs as soon as the browser reads it, so it must come after the status line, the video and the
 * button. It takes the first button on the page. A refused permission and a browser without camera
 * access both end in the catch, and the button can be pressed again.
 */
const camera = html`<script>
  const status = document.querySelector('[role=status]');
  document.querySelector('button').onclick = async () => {
    try {
      document.querySelector('video').srcObject = await navigator.mediaDevices.getUserMedia({
        video: { facingMode: 'environment' },
      });
      status.textContent = 'Hold the label in front of the camera.';
    } catch {
      status.textContent = 'The camera is not available.';
    }
  };
</script>`;

/**
 * Must follow the buttons it looks for. The total lives in the open page alone and starts at 0
 * after a reload. Number is needed because data-price is text: without it, 0 and "3.5" would be
 * joined to "03.5".
 */
const basket = html`<script>
  let total = 0;
  document.querySelectorAll('button').forEach((button) => {
    button.onclick = () => {
      total += Number(button.dataset.price);
      document.querySelector('[role=status]').textContent = 'In the basket: $' + total.toFixed(2);
    };
  });
</script>`;

/** What the two editions of the app open: a package room, and a grocery market. */
export const webAppPages = new Hono();

// The name is only shown, not looked up, so any name opens the same room; "north-tower" is headed
// "north tower".
webAppPages.get('/package-room/:name', (c) =>
  c.html(
    page(
      'Package room',
      html`<h1>${c.req.param('name').replaceAll('-', ' ')}</h1>
        <p role="status">Scan a package to check it in.</p>
        <video autoplay muted playsinline></video>
        <button>Turn on the camera</button>
        <ul>
          <li>Shelf A <b>4 packages</b></li>
          <li>Shelf B <b>11 packages</b></li>
          <li>Cold storage <b>1 package</b></li>
        </ul>
        <a href="https://tracking.example/">Look up a delivery</a>
        ${camera}`,
    ),
  ),
);

// Every market offers the same products, whatever its name. The label shows the price with two
// decimals, while data-price carries the plain number for the basket to add up.
webAppPages.get('/market/:name', (c) =>
  c.html(
    page(
      'Grocery market',
      html`<h1>${c.req.param('name').replaceAll('-', ' ')}</h1>
        <p role="status">The basket is empty.</p>
        <ul>
          ${groceryProducts.map(
            ({ name, price }) =>
              html`<li>
                <span>${name}<br />$${price.toFixed(2)}</span>
                <button data-price="${price}" aria-label="Add ${name}">Add</button>
              </li>`,
          )}
        </ul>
        ${basket}`,
    ),
  ),
);
