import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { getBrowser } from './browser.ts';

/**
 * Draws the app's pictures from the drawings in assets/artwork. Run it after changing one:
 * `node tools/draw-pictures.ts`, or with a part of a picture's name to draw only those.
 *
 * A browser only ever gets the file without "@2x" or "@3x" in its name. So there is one file for all
 * screens, three times as large as it is shown.
 */
const root = join(import.meta.dirname, '..');
const artwork = join(root, 'assets/artwork');

/** Drawing, picture, its width in pixels; the height follows from the drawing. */
const pictures: [drawing: string, picture: string, width: number][] = [
  ['logo', 'src/Resources/Img/logo.png', 690],
  ['logo-development', 'src/Resources/Img/logoDevelopment.png', 690],
  ['platform', 'src/Resources/Img/poweredBy.png', 198],
  ['avatar', 'src/Resources/Img/avatar.png', 300],
  ['building', 'src/Resources/Img/building.jpg', 860],
  ['building', 'src/Resources/Img/building.webp', 860],
  ['building', 'src/Resources/Img/building@3x.jpg', 1290],
  ['entrance', 'src/Resources/Img/entrance.jpg', 1290],
  ['room', 'src/Resources/Img/checklistsBackground.png', 1290],
  ['building-live', 'src/Resources/Img/LIVE.png', 900],
  ['building-work', 'src/Resources/Img/WORK.png', 900],
  ['building-play', 'src/Resources/Img/PLAY.png', 900],
  ['logo-keys', 'src/Resources/Img/logoKeys.png', 900],
  ['phone', 'src/Resources/Img/iPhone.png', 390],
  ['paper-plane', 'src/Resources/Img/paperPlane.png', 270],
  ['payment-success', 'src/Resources/Img/payment-success.png', 720],
  ['inspection-approval', 'src/Resources/Img/inspectionApproval.png', 900],
  ['inspection-complete', 'src/Resources/Img/inspectionComplete.png', 900],
  ['empty', 'src/Resources/Img/empty.png', 600],
  ...drawingsIn('loyalty', 'src/Resources/Img/loyalty', 150),
  ...drawingsIn('makers', 'src/Resources/Img', 480),
  ['logo-white', 'configs/Ostrevin/LogoWhite.png', 450],
  ['app-icon', 'assets/icon.png', 1024],
  ['app-icon-foreground', 'assets/icon-foreground.png', 1024],
  ['app-icon-background', 'assets/icon-background.png', 1024],
  ['app-icon-monochrome', 'assets/icon-monochrome.png', 1024],
  ['splash', 'assets/splash.png', 800],
  ['notification', 'assets/notification.png', 96],
  ...drawingsIn('Icons', 'configs/Ostrevin/Icons', 96),
  ...drawingsIn('community', 'sandbox/pictures', 432),
  ...drawingsIn('perk-logos', 'sandbox/pictures', 120),
];

function drawingsIn(folder: string, target: string, width: number) {
  return readdirSync(join(artwork, folder)).map((file): [string, string, number] => {
    const name = file.replace('.svg', '');
    const isPhoto = folder === 'community' || ['latch-logo', 'brivo-logo'].includes(name);
    const kind = isPhoto ? 'jpg' : 'png';
    return [`${folder}/${name}`, `${target}/${name}.${kind}`, width];
  });
}

const wanted = process.argv[2] ?? '';
const browser = await chromium.launch({ executablePath: await getBrowser() });
const page = await browser.newPage();
for (const [drawing, picture, width] of pictures) {
  if (!picture.includes(wanted)) continue;
  const svg = readFileSync(join(artwork, `${drawing}.svg`), 'utf8');
  const [, , boxWidth, boxHeight] = svg
    .match(/viewBox="([^"]+)"/)![1]
    .split(' ')
    .map(Number);
  await page.setViewportSize({ width, height: Math.round((width * boxHeight) / boxWidth) });
  await page.setContent(
    `<style>body{margin:0}svg{display:block;width:100vw;height:100vh}</style>${svg}`,
  );
  const path = join(root, picture);
  if (picture.endsWith('.webp')) {
    const devTools = await page.context().newCDPSession(page);
    const options = { format: 'webp', quality: 62 } as const;
    const { data } = await devTools.send('Page.captureScreenshot', options);
    writeFileSync(path, data, 'base64');
    continue;
  }
  const isPhoto = picture.endsWith('.jpg');
  const options = isPhoto ? ({ type: 'jpeg', quality: 62 } as const) : { omitBackground: true };
  await page.screenshot({ path, ...options });
}
await browser.close();
