import { useEffect, useEffectEvent, useState } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { COLOR_GREY_500 } from '@/components/theme/tokens';
import type { WebPageProps } from '../webPage';
import { pdfDocument, type PdfMessage } from './pdfDocument';

/** Android's web view shows no PDF, so a page of our own draws it there. */
export function PdfPage({ uri, onLoad, onError, shouldOpen, accessibilityLabel }: WebPageProps) {
  const [source, setSource] = useState<{ html: string; baseUrl: string } | null>(null);

  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    let isShown = true;
    import('./texts').then(({ texts }) => {
      if (!isShown) return;
      const html = pdfDocument({ uri, background: COLOR_GREY_500, ...texts });
      // With the file's own address the page may load the file, and no other site's.
      setSource({ html, baseUrl: uri });
    }, fail);
    return () => {
      isShown = false;
    };
  }, [uri]);

  const hear = ({ nativeEvent }: WebViewMessageEvent) => {
    const message: PdfMessage = JSON.parse(nativeEvent.data);
    if (message.event === 'shown') onLoad?.();
    if (message.event === 'failed') onError?.();
    if (message.event === 'link') shouldOpen?.(message.url);
  };

  if (!source) return null;
  return (
    <WebView
      source={source}
      accessibilityLabel={accessibilityLabel}
      onMessage={hear}
      onRenderProcessGone={onError}
      // The page leads nowhere; its links come as messages.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={() => false}
      setSupportMultipleWindows={false}
      mediaCapturePermissionGrantType="deny"
      // Else the phone's font size would move the text away from its picture.
      textZoom={100}
    />
  );
}
