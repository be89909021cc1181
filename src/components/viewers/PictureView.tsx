import { StyleSheet, View } from 'react-native';
import { Picture } from './Picture';
import { useLoadState } from './useLoadState';
import { ViewerCover } from './ViewerCover';

type Props = { uri: string; isDark?: boolean; accessibilityLabel?: string };

/** A picture, shown whole. */
export function PictureView({ uri, isDark, accessibilityLabel = 'Picture' }: Props) {
  const { state, attempt, retry, onLoad, onError } = useLoadState();
  return (
    <View style={styles.fill}>
      <Picture
        key={attempt}
        uri={uri}
        accessibilityLabel={accessibilityLabel}
        onLoad={onLoad}
        onError={onError}
      />
      <ViewerCover state={state} onRetry={retry} what="picture" address={uri} isDark={isDark} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
