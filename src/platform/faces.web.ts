import { inPause } from './whenIdle';

/**
 * The first screen doesn't wait for faces. The browser fetches each one when a text first uses it,
 * and shows the text without it until then.
 */
export async function registerFaces(faces: Record<string, number | string>) {
  inPause(() => {
    for (const [family, file] of Object.entries(faces)) {
      document.fonts.add(new FontFace(family, `url(${file})`, { display: 'swap' }));
    }
  });
}
