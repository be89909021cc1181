import { Platform } from 'react-native';
import { WebPage, type WebPageHandle, type WebPageProps } from './webPage';

export type FileKind = 'pdf' | 'document';

/** An iPhone's web view shows such files, Android's doesn't: there another app has to. */
export const showsFiles = (_kind: FileKind): boolean => Platform.OS === 'ios';

export type { WebPageHandle, WebPageProps };
export const FilePage = (props: WebPageProps) => <WebPage {...props} isFile />;
