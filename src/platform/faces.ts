import { loadAsync } from 'expo-font';

/** Makes font files known under the family names that styles use. */
export const registerFaces = (faces: Record<string, number | string>) => loadAsync(faces);
