import { File } from 'expo-file-system';

/** The content of a picture on this phone. */
export const toBase64 = (uri: string): Promise<string> => new File(uri).base64();
