import { mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from 'playwright-core';

/**
 * Draws the app's pictures from the drawings in assets/artwork, at one, two and three times their
 * size. Run it after changing a drawing: `node tools/draw-pictures.ts`, or with a part of a
 * file's name to draw only those.
 */
const root = join(import.meta.dirname, '..');
const SCALES = [1, 2, 3];

/** Drawing, picture, its width in points; the height follows from the drawing. */
const pictures: [drawing: string, picture: string, width: number, scales?: number[]][] = [
  ['logo', 'src/Resources/Img/logo.png', 230],
  ['logo-development', 'src/Resources/Img/logoDevelopment.png', 230],
  ['platform', 'src/Resources/Img/poweredBy.png', 66],
  ['avatar', 'src/Resources/Img/avatar.png', 100],
  ['building', 'src/Resources/Img/building.jpg', 430],
  ['logo-white', 'configs/Ostrevin/LogoWhite.png', 150],
  ['app-icon', 'assets/icon.png', 1024, [1]],
  ['app-icon-foreground', 'assets/icon-foreground.png', 1024, [1]],
  ['app-icon-background', 'assets/icon-background.png', 1024, [1]],
  ['app-icon-monochrome', 'assets/icon-monochrome.png', 1024, [1]],
  ['splash', 'assets/splash.png', 800, [1]],
  ['notification', 'assets/notification.png', 96, [1]],
  ['favicon', 'assets/favicon.png', 48, [1]],
];

const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
});
const wanted = process.argv[2] ?? '';
for (const [drawing, picture, width, scales = SCALES] of pictures) {
  if (!picture.includes(wanted)) continue;
  const svg = readFileSync(join(root, 'assets/artwork', `${drawing}.svg`), 'utf8');
  const [, , boxWidth, boxHeight] = svg
    .match(/viewBox="([^"]+)"/)![1]
    .split(' ')
    .map(Number);
  const height = Math.round((width * boxHeight) / boxWidth);
  for (const scale of scales) {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: scale });
    await page.setContent(`<style>body{margin:0}svg{display:block;width:100%}</style>${svg}`);
    const path = join(root, picture.replace(/(\.\w+)$/, scale === 1 ? '$1' : `@${scale}x$1`));
    mkdirSync(dirname(path), { recursive: true });
    await page.screenshot(
      picture.endsWith('.jpg')
        ? { path, type: 'jpeg', quality: 62 }
        : { path, omitBackground: true },
    );
    await page.close();
  }
}
await browser.close();
