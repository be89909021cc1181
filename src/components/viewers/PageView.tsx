import { StyleSheet, View } from 'react-native';
import { WebPage, type WebPageProps } from '@/platform/webPage';
import { useLoadState } from './useLoadState';
import { ViewerCover } from './ViewerCover';

type Props = Omit<WebPageProps, 'onLoad' | 'onError' | 'shouldOpen'> & {
  /** What draws the page. */
  Page?: typeof WebPage;
  shouldOpen?: (url: string, isLoaded: boolean) => boolean;
  /** What another app gets to open when this one can't show the page. */
  outsideAddress?: string;
};

/** A page that fills its parent, under a spinner until it has loaded. */
export function PageView({ Page = WebPage, shouldOpen, outsideAddress, ...page }: Props) {
  const { state, attempt, retry, onLoad, onError } = useLoadState();
  return (
    <View style={styles.fill}>
      <View style={styles.page}>
        <Page
          {...page}
          key={attempt}
          shouldOpen={shouldOpen && ((url) => shouldOpen(url, state === 'shown'))}
          onLoad={onLoad}
          onError={onError}
        />
      </View>
      <ViewerCover
        state={state}
        onRetry={retry}
        what={Page === WebPage ? 'page' : 'document'}
        address={outsideAddress ?? page.uri}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Some Android phones crash on a fully opaque web view as its screen leaves.
  page: { flex: 1, opacity: 0.99 },
});
