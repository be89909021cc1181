import { Platform } from 'react-native';

export type FileKind = 'pdf' | 'document';

/** An iPhone's web view shows Word documents too, Android's doesn't: there another app has to. */
export const showsFiles = (kind: FileKind): boolean => kind === 'pdf' || Platform.OS === 'ios';

export type { WebPageProps } from './webPage';
export { PdfPage as FilePage } from './pdf/pdfPage';
