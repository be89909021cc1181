/*
 * Builds a whole HTML document, with its styles inline, around a body and optional extra head
 * content that the caller hands in. The title is used twice, for the browser tab and for the
 * heading.
 */
import { html } from 'hono/html';

/**
 * What the tag returns counts as finished HTML, so a body or head of this type goes in as it is,
 * while a plain string such as the title is escaped. The type keeps callers from passing a raw
 * string as the body.
 */
type Html = ReturnType<typeof html>;

/** A page that lists what the community has done, for people to read. */
export const page = (title: string, body: Html, head: Html | '' = '') =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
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
          button {
            min-height: 44px;
            padding: 0 16px;
          }
        </style>
        ${head}
      </head>
      <body>
        <h1>${title}</h1>
        ${body}
      </body>
    </html>`;
