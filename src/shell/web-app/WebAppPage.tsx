import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { useLoadState } from '@/components/viewers/useLoadState';
import { openAddress } from '@/core/links/openAddress';
import { hostOf } from '@/platform/hostOf';
import { WebPage } from '@/platform/webPage';
import { isSamePlace, toPageAddress } from './pageAddress';

type WebAppPageProps = {
  name: string;
  url: string;
  /** The page may use the camera and the microphone. */
  usesCamera?: boolean;
};

/** The page of a room or a market. Links to other places open in the phone's browser. */
export function WebAppPage({ name, url, usesCamera = false }: WebAppPageProps) {
  const { state, attempt, retry, onStart, onLoad, onError } = useLoadState();
  const address = toPageAddress(url);

  const shouldOpen = (next: string) => {
    if (address && isSamePlace(next, address)) return true;
    openAddress(next, { schemes: ['http', 'https', 'tel', 'mailto'] });
    return false;
  };

  if (!address) return <Note text="This page could not be opened." />;
  return (
    <View style={styles.fill}>
      <WebPage
        key={attempt}
        uri={address}
        accessibilityLabel={name}
        grantsMediaTo={usesCamera ? hostOf(address) : undefined}
        allowsInlineMedia={usesCamera}
        shouldOpen={shouldOpen}
        onLoad={onLoad}
        onError={onError}
        onReturn={() => state === 'failed' && onStart()}
      />
      {state !== 'shown' && (
        <View style={styles.cover}>
          {state === 'failed' ? (
            <Note text="This page could not be loaded." action="Try again" onPress={retry} />
          ) : (
            <Loading />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
