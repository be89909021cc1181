import { registerFaces } from '@/platform/faces';
import { fontFiles } from './fontFiles';
import { FONT } from './tokens';

/** A family may be followed by the ones to use until it has loaded. */
const familyOf = (key: keyof typeof FONT) => FONT[key].split(',')[0];

/** Loads the app's faces. A text whose face is missing shows in the system's, so this never fails. */
export async function loadFonts() {
  const keys = Object.keys(fontFiles) as (keyof typeof fontFiles)[];
  const faces = Object.fromEntries(keys.map((key) => [familyOf(key), fontFiles[key]]));
  await registerFaces(faces).catch(() => {});
}
