/*
 * Builds a page from the messages and buildings as they are at that moment. `map` makes a new
 * array, so `reverse` does not disturb the order of `sent`. The page reloads itself every five
 * seconds, which brings in new messages without a click.
 */
import { html } from 'hono/html';
import { communityCodes } from '../data/communityCodes.ts';
import { page } from '../page.ts';
import type { SentMessage, World } from '../world.ts';

/**
 * The time is shown in the server's own time zone. Code and link are left out where a message has
 * none.
 */
const message = ({ to, at, text, code, link }: SentMessage) => html`
  <article>
    <header><b>${to}</b> <time>${new Date(at).toLocaleTimeString('en-US')}</time></header>
    <p>${text}</p>
    ${code ? html`<p><code>${code}</code></p>` : ''}
    ${link ? html`<p><a href="${link}">${link}</a></p>` : ''}
  </article>
`;

/** The e-mails and text messages of the sandbox, newest first, for a person who tries the app. */
export const inboxPage = ({ sent, buildings }: World) =>
  page(
    'Sent messages',
    html`
      ${sent.length > 0 ? sent.map(message).reverse() : html`<p>Nothing has been sent yet.</p>`}
      <h2>Community codes</h2>
      ${communityCodes.map(
        ({ code, buildingId, manualApproval }) => html`
          <p>
            <b>${code}</b> ${buildings.find(({ id }) => id === buildingId)?.name}
            ${manualApproval ? '(the manager approves new accounts)' : ''}
          </p>
        `,
      )}
    `,
    html`<meta http-equiv="refresh" content="5" />`,
  );
