import { useEffect, useEffectEvent, useRef } from 'react';
import { hostOf } from './hostOf';
import type { WebPageProps } from './webPage';

/** All that a page may do in a frame, but for leading the app itself elsewhere. */
const RIGHTS = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-modals',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-downloads',
].join(' ');

/** A browser tells nothing of a frame's page from another host, not even whether it failed. */
export function WebPage({
  uri,
  onNavigationStateChange,
  onLoad,
  grantsMediaTo,
  allowsFullScreen = false,
  shouldOpen = () => true,
  onMessage,
  accessibilityLabel = 'Web page',
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const hear = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    const isFromPage = source === frame.current?.contentWindow;
    if (isFromPage && typeof data === 'string') onMessage?.({ data, origin });
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const reportLoad = () => {
    onLoad?.();
    const page = frame.current?.contentDocument;
    if (!page) return;
    onNavigationStateChange?.({ url: page.URL, title: page.title, loading: false });
    page.addEventListener('click', (event) => {
      const link = (event.target as Element).closest('a');
      if (link && !shouldOpen(link.href)) event.preventDefault();
    });
  };

  return (
    <iframe
      ref={frame}
      src={uri}
      title={accessibilityLabel}
      // For a page of the app's own address, the sandbox's, this would be no limit at all.
      sandbox={hostOf(uri) === window.location.host ? undefined : RIGHTS}
      // Without a list of hosts these rights are the framed address's alone.
      allow={grantsMediaTo && grantsMediaTo === hostOf(uri) ? 'camera; microphone' : ''}
      allowFullScreen={allowsFullScreen}
      referrerPolicy="strict-origin-when-cross-origin"
      onLoad={reportLoad}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
