import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { Text } from './Text';
import { COLOR_BLACK_600, COLOR_PRIMARY } from './theme/tokens';

const NEXT_TRY = 3000;

/**
 * A screen whose code loads on its first visit. Code that can't be loaded now, as on a bad
 * connection, can be asked for again. A small part of a screen shows nothing meanwhile and has no
 * place for a question, so it tries again by itself.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isPart = false } = {},
) {
  const loaded: { Component?: ComponentType<Props> } = {};

  const getComponent = async () => (loaded.Component ??= await load());

  function Lazy(props: Props) {
    const [Component, setComponent] = useState(() => loaded.Component);
    const [hasFailed, setHasFailed] = useState(false);

    const start = useEffectEvent(() => {
      getComponent().then(
        (component) => setComponent(() => component),
        () => setHasFailed(true),
      );
    });
    useEffect(() => {
      if (!hasFailed) return start();
      if (!isPart) return;
      const timer = setTimeout(() => setHasFailed(false), NEXT_TRY);
      return () => clearTimeout(timer);
    }, [hasFailed]);

    if (Component) return <Component {...props} />;
    if (isPart) return null;
    if (!hasFailed) {
      return <ActivityIndicator style={styles.place} color={COLOR_PRIMARY} size="large" />;
    }
    return (
      <View style={styles.place}>
        <Text style={styles.text}>This page could not be loaded.</Text>
        <Button style={styles.button} onPress={() => setHasFailed(false)}>
          Try again
        </Button>
      </View>
    );
  }

  /** Loads the code ahead of the first visit. */
  Lazy.preload = () => getComponent().catch(() => {});
  return Lazy;
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { color: COLOR_BLACK_600, fontSize: 16, textAlign: 'center', marginBottom: 16 },
  button: { paddingHorizontal: 24, height: 44 },
});
