import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lazyComponent } from '@/components/lazyComponent';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BACKGROUND } from '@/components/theme/tokens';
import { useIdle } from '@/components/useIdle';
import { KEYLESS_BUTTON_ROOM, KeylessButton } from '../KeylessButton';
import { useOnVisit } from '../useOnVisit';
import { useHomepage } from './HomepageProvider';
import { useScrollContext } from './scroll';
import { itemsOf, shownWidgets } from './shownWidgets';
import { Welcome } from './Welcome';
import { Shortcuts } from './widgets/Shortcuts';

const Widgets = lazyComponent(() => import('./widgets').then((module) => module.Widgets), {
  isPart: true,
});

/** Where residents arrive: a greeting, and below it what their building offers. */
export function HomePage() {
  const { data: record, error, isLoading, reload } = useHomepage();
  const scroll = useScrollContext();
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isIdle = useIdle();

  useOnVisit(reload);
  const start = useEffectEvent(() => {
    // The header may still follow an earlier home page.
    scroll.set(0);
    if (error) void reload();
  });
  useEffect(() => start(), []);

  if (isLoading && !record) return <Loading isSmall />;

  const widgets = record ? shownWidgets(record) : [];
  // Where the shortcuts come first, nobody waits for the rest to use them.
  const early = widgets[0] === 'shortcuts' ? 1 : 0;

  return (
    <View style={styles.page}>
      {isFocused && <StatusBar style="dark" />}
      <ScrollView
        onScroll={({ nativeEvent }) => scroll.set(nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + KEYLESS_BUTTON_ROOM }]}
      >
        <Welcome
          hasPicture={Boolean(record?.buildingImageEnabled)}
          isFaded={Boolean(record?.buildingImageFadeEnabled)}
        />
        {error && !record ? <LoadFailure error={error} onRetry={reload} /> : null}
        {record && early > 0 && <Shortcuts data={itemsOf(record.shortcuts)} />}
        {record && isIdle && <Widgets names={widgets.slice(early)} record={record} />}
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BACKGROUND },
  content: { flexGrow: 1 },
});
