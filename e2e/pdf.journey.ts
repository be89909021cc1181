import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { ConsoleMessage } from 'playwright-core';
import { pdfDocument } from '../src/platform/pdf/pdfDocument.ts';
import { journey } from './journey.ts';

const { resolve } = createRequire(import.meta.url);
const read = (script: string) => readFileSync(resolve(script), 'utf8');

/** Two pages, the second with a link. */
const PDF = `%PDF-1.4
1 0 obj << /Type /Catalog /Pages 2 0 R >> endobj
2 0 obj << /Type /Pages /Kids [3 0 R 4 0 R] /Count 2 /MediaBox [0 0 300 400] >> endobj
3 0 obj << /Type /Page /Parent 2 0 R >> endobj
4 0 obj << /Type /Page /Parent 2 0 R /Contents 5 0 R /Annots [6 0 R]
  /Resources << /Font << /F << /Type /Font /Subtype /Type1 /BaseFont /Helvetica >> >> >> >> endobj
5 0 obj << /Length 41 >> stream
BT /F 20 Tf 20 300 Td (House rules) Tj ET
endstream endobj
6 0 obj << /Type /Annot /Subtype /Link /Rect [20 290 200 330]
  /A << /S /URI /URI (https://example.com/rules) >> >> endobj
trailer << /Root 1 0 R >>`;

journey("Android's page for PDFs draws them and tells of links and failures", async ({ page }) => {
  const parts = {
    background: 'grey',
    library: read('pdfjs-dist/legacy/build/pdf.min.mjs'),
    worker: read('pdfjs-dist/legacy/build/pdf.worker.min.mjs'),
    reader: read('../src/platform/pdf/reader.mjs'),
  };
  await page.addInitScript('window.ReactNativeWebView = { postMessage: console.log }');
  const nextMessage = async () => {
    const predicate = (entry: ConsoleMessage) => entry.text().startsWith('{');
    return (await page.waitForEvent('console', { predicate })).text();
  };
  await page.route('https://files.example/*', (route) => {
    const uri = route.request().url();
    if (route.request().isNavigationRequest()) {
      return route.fulfill({ contentType: 'text/html', body: pdfDocument({ ...parts, uri }) });
    }
    return route.fulfill(uri.endsWith('rules.pdf') ? { body: PDF } : { status: 404 });
  });

  let message = nextMessage();
  await page.goto('https://files.example/rules.pdf');
  assert.equal(await message, '{"event":"shown"}');

  await page.getByText('House rules').waitFor();
  message = nextMessage();
  await page.getByRole('link').tap();
  assert.equal(await message, '{"event":"link","url":"https://example.com/rules"}');

  message = nextMessage();
  await page.goto('https://files.example/missing.pdf');
  assert.equal(await message, '{"event":"failed"}');
});
