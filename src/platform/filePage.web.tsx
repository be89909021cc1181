import { useEffect, useEffectEvent, useState } from 'react';
import type { FileKind, WebPageProps } from './filePage';

/** Browsers show a PDF themselves, but for those of some phones; other documents they download. */
export const showsFiles = (kind: FileKind) => kind === 'pdf' && navigator.pdfViewerEnabled;

/** A frame doesn't tell a file from the page that says that there is none, so this asks beforehand. */
async function isThere(uri: string, signal: AbortSignal) {
  try {
    const answer = await fetch(uri, { signal });
    return answer.ok && !answer.headers.get('content-type')?.includes('html');
  } catch {
    // Some hosts let no other page read their answers. That they answer at all has to do.
    await fetch(uri, { signal, mode: 'no-cors' });
    return true;
  }
}

/** Browsers don't start their PDF viewer in a frame with limits, as `WebPage` has them. */
export function FilePage({ uri, onLoad, onError, accessibilityLabel = 'Document' }: WebPageProps) {
  const [found, setFound] = useState('');
  const fail = useEffectEvent(() => onError?.());

  useEffect(() => {
    const search = new AbortController();
    const end = () => search.abort();
    isThere(uri, search.signal)
      .then((isFile) => (isFile ? setFound(uri) : fail()))
      .catch(() => {
        if (!search.signal.aborted) fail();
      })
      // The frame loads the file itself.
      .finally(end);
    return end;
  }, [uri]);

  if (found !== uri) return null;
  return (
    <iframe
      src={uri}
      title={accessibilityLabel}
      referrerPolicy="no-referrer"
      onLoad={onLoad}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
