import { registerFaces } from '@/platform/faces';
import { fontFiles } from './fontFiles';
import { FONT } from './tokens';

/** A family may be followed by the ones to use until it has loaded. */
const familyOf = (key: keyof typeof FONT) => FONT[key].split(',')[0];

/**
 * Makes the app's faces known. A phone does so before it draws the first text, which would keep the
 * system's face otherwise. A missing face is no reason to stop, so this never fails.
 */
export async function loadFonts() {
  const keys = Object.keys(fontFiles) as (keyof typeof fontFiles)[];
  const faces = Object.fromEntries(keys.map((key) => [familyOf(key), fontFiles[key]]));
  try {
    await registerFaces(faces);
  } catch (error) {
    console.warn('Some faces could not be loaded:', error);
  }
}
