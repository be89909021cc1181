import { useEffect, useRef, type ComponentRef } from 'react';
import { Platform } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { hostOf, originOf } from './hostOf';
import { webData } from './webData';
import { useWayBack } from './webPageBack';

export type WebPageProps = {
  uri: string;
  /** After each step of the page from one address to another. */
  onNavigationStateChange?: (state: { url: string; title?: string; loading?: boolean }) => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Android's way back leads to an earlier address of the page. */
  onReturn?: () => void;
  /** Android's way back would leave the page, where something may have been typed. */
  onLeaveTyped?: () => void;
  /**
   * The host that may use the camera and the microphone without being asked; nobody when absent. The
   * page then stays on this host.
   */
  grantsMediaTo?: string;
  /** An answer with an error status is no file to show. */
  isFile?: boolean;
  /** Videos play within the page, not over the whole screen. */
  allowsInlineMedia?: boolean;
  /** Videos can fill the screen. */
  allowsFullScreen?: boolean;
  /** An iPhone can send videos to a television. */
  allowsAirPlay?: boolean;
  /** Swipes from the edges lead back and forth between the addresses that the page has been at. */
  allowsSwipes?: boolean;
  /** Asked before the page moves to another address. Answers false for one that it opens elsewhere. */
  shouldOpen?: (url: string) => boolean;
  /** What the page posts, and the address that it comes from: "https://store.example". */
  onMessage?: (message: { data: string; origin: string }) => void;
  /** Nothing of a visit, neither cookies nor stored data, is there at the next one. */
  isPrivate?: boolean;
  accessibilityLabel?: string;
};

/**
 * A page from outside. It gets no script of ours, no files and no way around its certificate. Another
 * `key` loads it anew, also when the phone has ended its process.
 */
export function WebPage({
  uri,
  onNavigationStateChange,
  onLoad,
  onError,
  onReturn,
  onLeaveTyped,
  grantsMediaTo,
  allowsInlineMedia = false,
  allowsFullScreen = false,
  allowsAirPlay = false,
  allowsSwipes = false,
  isFile = false,
  shouldOpen = () => true,
  onMessage,
  isPrivate = false,
  accessibilityLabel,
}: WebPageProps) {
  // The host of the page that is shown gets the camera, so one that has it may not lead elsewhere.
  const mayOpen = (url: string) =>
    shouldOpen(url) && /^https?:/i.test(url) && (!grantsMediaTo || hostOf(url) === grantsMediaTo);
  const view = useRef<ComponentRef<typeof WebView>>(null);
  const way = useWayBack({
    goBack() {
      onReturn?.();
      view.current?.goBack();
    },
    onLeaveTyped,
  });
  const visit = useVisit(uri, isPrivate && Platform.OS === 'android');

  return (
    <WebView
      ref={view}
      source={{ uri }}
      accessibilityLabel={accessibilityLabel}
      // Every address comes to the check below; the list would hand others to any program at once.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        // Android asks for the page itself only, and leaves the mark out.
        if (isTopFrame === false || url === 'about:blank') return true;
        const isOpened = mayOpen(url);
        if (isOpened) visit(url);
        return isOpened;
      }}
      // A new window would load unseen; its address opens in this one.
      setSupportMultipleWindows={false}
      mediaCapturePermissionGrantType={grantsMediaTo ? 'grantIfSameHostElseDeny' : 'deny'}
      // Android would tell every page where the phone is, once the app itself may know it.
      geolocationEnabled={false}
      allowsInlineMediaPlayback={allowsInlineMedia}
      allowsFullscreenVideo={allowsFullScreen}
      allowsAirPlayForMediaPlayback={allowsAirPlay}
      allowsBackForwardNavigationGestures={allowsSwipes}
      onLoadStart={({ nativeEvent }) => way.noteStep(nativeEvent)}
      onTouchStart={way.noteTouch}
      onNavigationStateChange={({ url, title, loading }) => {
        visit(url);
        onNavigationStateChange?.({ url, title, loading });
      }}
      // On Android it would sign people out of all other pages.
      incognito={isPrivate && Platform.OS === 'ios'}
      cacheEnabled={!isPrivate}
      onMessage={
        onMessage &&
        (({ nativeEvent }: WebViewMessageEvent) =>
          onMessage({ data: nativeEvent.data, origin: originOf(nativeEvent.url) }))
      }
      onLoad={onLoad}
      onError={(event) => {
        // The screen tells of it in its own words.
        event.preventDefault();
        onError?.();
      }}
      onHttpError={isFile ? onError : undefined}
      onContentProcessDidTerminate={onError}
      onRenderProcessGone={() => {
        way.noteEnd();
        onError?.();
      }}
    />
  );
}

/** Android keeps what all pages store together. What a private one has stored goes when it closes. */
function useVisit(uri: string, isForgotten: boolean) {
  const addresses = useRef(new Set<string>());
  const visit = (url: string) => {
    if (/^https?:/i.test(url)) addresses.current.add(url.split(/[?#]/)[0]);
  };

  useEffect(() => {
    if (!isForgotten) return;
    const visited = addresses.current.add(uri.split(/[?#]/)[0]);
    return () => webData.forget(visited);
  }, [uri, isForgotten]);

  return visit;
}
