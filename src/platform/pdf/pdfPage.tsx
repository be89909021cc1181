import { WebPage, type WebPageProps } from '../webPage';

/** An iPhone's web view shows a PDF by itself. */
export const PdfPage = (props: WebPageProps) => <WebPage {...props} isFile />;
