/*
 * Draws a PDF in the web view's own page, outside the app. `file` comes from pdfDocument.ts, and so
 * does what happens when anything fails before the first sheet is drawn.
 */
const { uri, library, worker } = window.file;
const tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
const addressOf = (code) => URL.createObjectURL(new Blob([code], { type: 'text/javascript' }));

/** A sharper picture would take more memory than small phones have. */
const MAX_PIXELS = 6_000_000;

const pdfjs = await import(addressOf(library));
pdfjs.GlobalWorkerOptions.workerSrc = addressOf(worker);
const loading = pdfjs.getDocument({
  url: uri,
  isEvalSupported: false,
  // In one piece: the web view can keep it, and no page is missing once the network is gone.
  disableRange: true,
});
const pdf = await loading.promise;

const { width, height } = (await pdf.getPage(1)).getViewport({ scale: 1 });
const sheets = Array.from({ length: pdf.numPages }, () => {
  const sheet = document.createElement('section');
  sheet.style.aspectRatio = `${width} / ${height}`;
  return sheet;
});
document.body.append(...sheets);

async function goTo(dest) {
  const [page] = typeof dest === 'string' ? await pdf.getDestination(dest) : dest;
  const index = typeof page === 'number' ? page : await pdf.getPageIndex(page);
  sheets[index].scrollIntoView();
}

function toLink({ rect, url, dest }, viewport) {
  const [x1, y1, x2, y2] = viewport.convertToViewportRectangle(rect);
  const link = document.createElement('a');
  link.href = url ?? '#';
  link.ariaLabel = url ?? 'Another page';
  link.style.left = `${Math.min(x1, x2)}px`;
  link.style.top = `${Math.min(y1, y2)}px`;
  link.style.width = `${Math.abs(x2 - x1)}px`;
  link.style.height = `${Math.abs(y2 - y1)}px`;
  link.onclick = (event) => {
    event.preventDefault();
    if (url) tell({ event: 'link', url });
    else void goTo(dest);
  };
  return link;
}

async function draw(sheet) {
  const page = await pdf.getPage(sheets.indexOf(sheet) + 1);
  const size = page.getViewport({ scale: 1 });
  sheet.style.aspectRatio = `${size.width} / ${size.height}`;
  const viewport = page.getViewport({ scale: sheet.clientWidth / size.width });

  const density = Math.min(
    window.devicePixelRatio * window.visualViewport.scale,
    Math.sqrt(MAX_PIXELS / viewport.width / viewport.height),
  );
  const canvas = document.createElement('canvas');
  canvas.width = viewport.width * density;
  canvas.height = viewport.height * density;
  const transform = [density, 0, 0, density, 0, 0];
  await page.render({ canvasContext: canvas.getContext('2d'), viewport, transform }).promise;

  // Lies unseen over the picture, to be read aloud, marked and copied.
  const text = document.createElement('div');
  sheet.style.setProperty('--scale-factor', viewport.scale);
  const textContentSource = page.streamTextContent();
  await new pdfjs.TextLayer({ textContentSource, container: text, viewport }).render();

  const links = (await page.getAnnotations()).filter(({ url, dest }) => url || dest);
  page.cleanup();
  sheet.replaceChildren(canvas, text, ...links.map((link) => toLink(link, viewport)));
}

await draw(sheets[0]);
tell({ event: 'shown' });
window.onerror = null;

/** Sheets in view or near it. Only these are kept drawn, or a long document would fill the memory. */
const near = new Set();
/** Those of them that are still to be drawn, one after the other. */
const waiting = new Set();
let isDrawing = false;
async function drawWaiting() {
  if (isDrawing) return;
  isDrawing = true;
  for (const sheet of waiting) {
    waiting.delete(sheet);
    await draw(sheet).catch(() => {});
    if (!near.has(sheet)) sheet.replaceChildren();
  }
  isDrawing = false;
}

const watcher = new IntersectionObserver(
  (changes) => {
    for (const { target, isIntersecting } of changes) {
      if (isIntersecting) {
        near.add(target);
        if (!target.firstChild) waiting.add(target);
      } else {
        near.delete(target);
        waiting.delete(target);
        target.replaceChildren();
      }
    }
    void drawWaiting();
  },
  { rootMargin: '50%' },
);
for (const sheet of sheets) watcher.observe(sheet);

// Sharp again after zooming or turning the phone.
let timer;
window.visualViewport.onresize = () => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    for (const sheet of near) waiting.add(sheet);
    void drawWaiting();
  }, 200);
};
