import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { openAddress } from '@/core/links/openAddress';
import { mayShow, toPageAddress } from '@/core/links/pageAddress';
import type { ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { Button } from '../Button';
import { ScrollViewFooter } from '../forms/ScrollViewFooter';
import { Link } from '../Link';
import { COLOR_BASE_WHITE, COLOR_BLACK_600 } from '../theme/tokens';
import { OpensOutside, OUTSIDE } from './OpensOutside';
import { PageView } from './PageView';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    WebViewer: {
      /** With or without its scheme. */
      link: string;
      /** What a browser gets in its place: without what only this app may know. */
      outsideLink?: string;
      /** The header's title. */
      name?: string;
      /** Told every address that the page leads to, also one that is not shown here. */
      onNavigationStateChange?: (state: { url: string }) => void;
      /** The address to which a sign-in leads back: it is told, and neither shown nor opened. */
      endsAt?: string;
      /** Nothing of the visit is there at the next one. */
      isPrivate?: boolean;
      onClose?: () => void;
      /** Adds the button "Complete Task". */
      onAction?: () => unknown;
    };
  }
}

/** A web page, with an optional task to complete under it. */
export function WebViewer({ navigation, route }: ScreenProps<'WebViewer'>) {
  const { link, name, onNavigationStateChange, endsAt, isPrivate, onAction } = route.params;
  const address = toPageAddress(link);
  const outsideAddress = toPageAddress(route.params.outsideLink ?? link);

  const tellClosed = useEffectEvent(() => route.params.onClose?.());
  useEffect(() => () => tellClosed(), []);

  const shouldOpen = (url: string) => {
    if (endsAt && url.startsWith(endsAt)) {
      onNavigationStateChange?.({ url });
      return false;
    }
    if (mayShow(url)) return true;
    onNavigationStateChange?.({ url });
    void openAddress(url, { schemes: OUTSIDE });
    return false;
  };

  return (
    <View style={styles.screen}>
      {mayShow(address) ? (
        <PageView
          uri={address}
          outsideAddress={outsideAddress}
          isPrivate={isPrivate}
          accessibilityLabel={name || 'Web page'}
          onNavigationStateChange={onNavigationStateChange}
          shouldOpen={shouldOpen}
        />
      ) : (
        <OpensOutside
          address={address}
          onOpened={onAction ? undefined : () => navigation.goBack()}
        />
      )}
      {/* A sign-in that ends in another tab would lead nowhere. */}
      {Platform.OS === 'web' && mayShow(address) && !endsAt && <NewTab address={outsideAddress} />}
      {onAction && <CompleteTask onAction={onAction} />}
    </View>
  );
}

/** Many pages refuse to be shown inside another one, and a browser doesn't tell. */
const NewTab = ({ address }: { address: string }) => (
  <View style={styles.newTab}>
    <Link textStyle={styles.newTabText} onPress={() => void openAddress(address)}>
      Page not showing? Open it in a new tab
    </Link>
  </View>
);

/** Completed once; what follows is the caller's. */
function CompleteTask({ onAction }: { onAction: () => unknown }) {
  const [isDone, setIsDone] = useState(false);
  const { submit, isSubmitting } = useSubmit(async () => {
    await onAction();
    setIsDone(true);
  });
  return (
    <ScrollViewFooter style={styles.footer}>
      <Button style={styles.button} loading={isSubmitting || isDone} onPress={submit}>
        Complete Task
      </Button>
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  newTab: { alignItems: 'center', padding: 12 },
  newTabText: { color: COLOR_BLACK_600, fontSize: 14 },
  footer: { alignItems: 'center' },
  button: { width: '80%' },
});
