/** What the page tells the app. */
export type PdfMessage = { event: 'shown' } | { event: 'failed' } | { event: 'link'; url: string };

type Parts = { uri: string; background: string; library: string; worker: string; reader: string };

const STYLE = `
  body { margin: 0; }
  section { position: relative; overflow: hidden; margin-bottom: 8px; background: white; }
  section canvas { display: block; width: 100%; }
  section div { position: absolute; inset: 0; line-height: 1; text-size-adjust: none; transform-origin: 0 0; }
  [data-main-rotation='90'] { transform: rotate(90deg) translateY(-100%); }
  [data-main-rotation='180'] { transform: rotate(180deg) translate(-100%, -100%); }
  [data-main-rotation='270'] { transform: rotate(270deg) translateX(-100%); }
  section span, section br { position: absolute; color: transparent; white-space: pre; transform-origin: 0 0; }
  section a { position: absolute; }
  .hiddenCanvasElement { display: none; }
`;

/** What a script may hold without ending it. */
const toScript = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/**
 * A page that shows the PDF at the address and tells the app, as `PdfMessage`, what happens. Only our
 * own scripts run in it, and it can load nothing but files.
 */
export function pdfDocument({ reader, background, ...file }: Parts) {
  const nonce = Math.random().toString(36).slice(2);
  const rules = [
    "default-src 'none'",
    `script-src 'nonce-${nonce}' blob: 'wasm-unsafe-eval'`,
    'worker-src blob:',
    'connect-src http: https:',
    'img-src blob: data:',
    'font-src blob: data:',
    "style-src 'unsafe-inline'",
  ];
  return `<!doctype html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${rules.join('; ')}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=5">
<title>Document</title>
<style>${STYLE}</style>
<script nonce="${nonce}">
  window.onerror = () => {
    window.ReactNativeWebView.postMessage('{"event":"failed"}');
    return true;
  };
  window.file = ${toScript(file)};
</script>
<body style="background: ${background}">
<script nonce="${nonce}" type="module">${reader}</script>`;
}
