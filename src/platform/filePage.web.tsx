import { useImperativeHandle, useState } from 'react';
import type { FileKind, WebPageProps } from './filePage';

/** Browsers show a PDF themselves, but for those of some phones; other documents they download. */
export const showsFiles = (kind: FileKind) => kind === 'pdf' && navigator.pdfViewerEnabled;

/** Browsers don't start their PDF viewer in a frame with limits, as `WebPage` has them. */
export function FilePage({ uri, onLoad, accessibilityLabel = 'Document', ref }: WebPageProps) {
  const [reloads, setReloads] = useState(0);
  useImperativeHandle(ref, () => ({ reload: () => setReloads((count) => count + 1) }), []);

  return (
    <iframe
      key={reloads}
      src={uri}
      title={accessibilityLabel}
      referrerPolicy="no-referrer"
      onLoad={onLoad}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
