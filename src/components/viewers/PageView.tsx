import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage, type WebPageHandle, type WebPageProps } from '@/platform/webPage';
import { ViewerCover, type LoadState } from './ViewerCover';

type Props = Omit<WebPageProps, 'onLoad' | 'onError' | 'ref' | 'shouldOpen'> & {
  /** What draws the page. */
  Page?: typeof WebPage;
  shouldOpen?: (url: string, isLoaded: boolean) => boolean;
};

/** A page that fills its parent, under a spinner until it has loaded. */
export function PageView({ Page = WebPage, shouldOpen, ...page }: Props) {
  const frame = useRef<WebPageHandle>(null);
  const [state, setState] = useState<LoadState>('loading');

  const reload = () => {
    setState('loading');
    frame.current?.reload();
  };

  return (
    <View style={styles.fill}>
      <View style={styles.page}>
        <Page
          {...page}
          ref={frame}
          shouldOpen={shouldOpen && ((url) => shouldOpen(url, state === 'shown'))}
          onLoad={() => setState((before) => (before === 'loading' ? 'shown' : before))}
          onError={() => setState('failed')}
        />
      </View>
      <ViewerCover
        state={state}
        onRetry={reload}
        what={Page === WebPage ? 'page' : 'document'}
        address={page.uri}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Some Android phones crash on a fully opaque web view as its screen leaves.
  page: { flex: 1, opacity: 0.99 },
});
