import { html } from 'hono/html';
import { communityCodes } from '../data/communityCodes.ts';
import type { SentMessage, World } from '../world.ts';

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
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <meta http-equiv="refresh" content="5" />
        <title>Sent messages</title>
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
          header {
            display: flex;
            flex-wrap: wrap;
            justify-content: space-between;
            column-gap: 16px;
          }
          p {
            margin: 8px 0 0;
            overflow-wrap: anywhere;
          }
          code {
            font-size: 28px;
          }
        </style>
      </head>
      <body>
        <h1>Sent messages</h1>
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
      </body>
    </html>`;
