import { NavigationContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '@/core/links/openAddress';
import { mayShow } from '@/core/links/pageAddress';
import { WebPage, type WebPageProps } from '@/platform/webPage';
import { ConfirmationModal } from '../dialogs/ConfirmationModal';
import { OUTSIDE } from './OpensOutside';
import { useLoadState } from './useLoadState';
import { ViewerCover } from './ViewerCover';

type Props = Omit<WebPageProps, 'onLoad' | 'onError' | 'shouldOpen'> & {
  /** What draws the page. */
  Page?: typeof WebPage;
  /** What a person calls it. */
  what?: 'page' | 'document' | 'video';
  /** Without it, what the app can't show opens outside. */
  shouldOpen?: (url: string, isLoaded: boolean) => boolean;
  /** What another app gets to open when this one can't show the page. */
  outsideAddress?: string;
};

const showOrOpen = (url: string) => {
  if (mayShow(url)) return true;
  void openAddress(url, { schemes: OUTSIDE });
  return false;
};

/** A page that fills its parent, under a spinner until it has loaded. */
export function PageView({
  Page = WebPage,
  what = Page === WebPage ? 'page' : 'document',
  shouldOpen = showOrOpen,
  outsideAddress,
  ...page
}: Props) {
  const navigation = use(NavigationContext);
  const { state, attempt, retry, onStart, onLoad, onError } = useLoadState();
  const [isAsking, setIsAsking] = useState(false);
  return (
    <View style={styles.fill}>
      <View style={styles.page}>
        <Page
          {...page}
          key={attempt}
          shouldOpen={(url) => shouldOpen(url, state === 'shown')}
          onLoad={onLoad}
          onError={onError}
          onReturn={() => state === 'failed' && onStart()}
          onLeaveTyped={() => setIsAsking(true)}
        />
      </View>
      <ViewerCover state={state} onRetry={retry} what={what} address={outsideAddress ?? page.uri} />
      <ConfirmationModal
        isVisible={isAsking}
        headerText="Leave this page?"
        contentText="What you typed there may not be saved yet."
        confirmButtonText="Leave"
        cancelButtonText="Stay"
        onConfirm={() => {
          setIsAsking(false);
          navigation?.goBack();
        }}
        onCancel={() => setIsAsking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Some Android phones crash on a fully opaque web view as its screen leaves.
  page: { flex: 1, opacity: 0.99 },
});
