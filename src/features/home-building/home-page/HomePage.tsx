import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lazyComponent } from '@/components/lazyComponent';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BACKGROUND } from '@/components/theme/tokens';
import { useIdle } from '@/components/useIdle';
import { KeylessButton, useKeylessButtonRoom } from '../KeylessButton';
import { useHasPicture, useHomepage } from './HomepageProvider';
import { shareOf, useScrollContext } from './scroll';
import { itemsOf, shownWidgets } from './shownWidgets';
import { Welcome } from './Welcome';
import { Widget } from './Widget';
import { Shortcuts } from './widgets/Shortcuts';

const Widgets = lazyComponent(() => import('./widgets').then((module) => module.Widgets), {
  isPart: true,
});

/** Where residents arrive: a greeting, and below it what their building offers. */
export function HomePage() {
  const { data: record, error, isLoading, refresh, isRefreshing } = useHomepage();
  const hasPicture = useHasPicture();
  const scroll = useScrollContext();
  const { bottom } = useSafeAreaInsets();
  const { paddingBottom } = useKeylessButtonRoom();
  const isIdle = useIdle();
  const [hasScrolled, setHasScrolled] = useState(false);

  // The header may still follow an earlier home page.
  useEffect(() => scroll.set(0), [scroll]);

  if (isLoading && !record && !isRefreshing) return <Loading />;

  const widgets = record ? shownWidgets(record) : [];
  // Where the shortcuts come first, nobody waits for the rest to use them.
  const early = widgets[0] === 'shortcuts' ? 1 : 0;

  return (
    <View style={styles.page}>
      <ScrollView
        onScroll={({ nativeEvent }) => {
          scroll.set(shareOf(nativeEvent.contentOffset.y));
          setHasScrolled(true);
        }}
        scrollEventThrottle={16}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + paddingBottom }]}
      >
        <Welcome hasPicture={hasPicture} isFaded={Boolean(record?.buildingImageFadeEnabled)} />
        {!record && isRefreshing && <Loading />}
        {!record && error ? <LoadFailure error={error} onRetry={refresh} /> : null}
        {record && early > 0 && (
          <Widget>
            <Shortcuts data={itemsOf(record.shortcuts)} />
          </Widget>
        )}
        {record && isIdle && (
          <Widgets names={widgets.slice(early)} record={record} hasScrolled={hasScrolled} />
        )}
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BACKGROUND },
  content: { flexGrow: 1 },
});
