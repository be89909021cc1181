import { useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Props = { children: ReactNode; reachesEdge?: boolean };

function subscribe(listener: () => void) {
  const viewport = window.visualViewport;
  viewport?.addEventListener('resize', listener);
  viewport?.addEventListener('scroll', listener);
  return () => {
    viewport?.removeEventListener('resize', listener);
    viewport?.removeEventListener('scroll', listener);
  };
}

/** A phone's browser lays its keyboard over the page and tells only the visible part. */
function coveredHeight() {
  const viewport = window.visualViewport;
  if (!viewport || viewport.scale > 1) return 0;
  return Math.max(Math.round(window.innerHeight - viewport.height - viewport.offsetTop), 0);
}

/** The part of the app's frame between the safe area's top and the keyboard. */
export function AboveKeyboard({ children, reachesEdge = false }: Props) {
  const insets = useSafeAreaInsets();
  const covered = useSyncExternalStore(subscribe, coveredHeight, () => 0);
  const paddingBottom = Math.max(covered, reachesEdge ? 0 : insets.bottom);

  return (
    <View pointerEvents="box-none" style={[styles.fill, { paddingTop: insets.top, paddingBottom }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
