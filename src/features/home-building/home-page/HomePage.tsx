import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BACKGROUND } from '@/components/theme/tokens';
import { KEYLESS_BUTTON_ROOM, KeylessButton } from '../KeylessButton';
import { useOnVisit } from '../useOnVisit';
import { useHomepage } from './HomepageProvider';
import { useScrollContext } from './scroll';
import { sortWidgets } from './sortWidgets';
import { Welcome } from './Welcome';
import { HomeWidget } from './widgets';

/** Where residents arrive: a greeting, and below it what their building offers. */
export function HomePage() {
  const { data: record, error, isLoading, reload } = useHomepage();
  const { scrollY, handleScroll } = useScrollContext();
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();

  useOnVisit(reload);
  const start = useEffectEvent(() => {
    // The header may still follow an earlier home page.
    scrollY.setValue(0);
    if (error) void reload();
  });
  useEffect(() => start(), []);

  if (isLoading && !record) return <Loading isSmall />;
  return (
    <View style={styles.page}>
      {isFocused && <StatusBar style="dark" />}
      <ScrollView
        onScroll={handleScroll}
        scrollEventThrottle={16}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + KEYLESS_BUTTON_ROOM }]}
      >
        <Welcome
          hasPicture={Boolean(record?.buildingImageEnabled)}
          isFaded={Boolean(record?.buildingImageFadeEnabled)}
        />
        {error && !record ? <LoadFailure error={error} onRetry={reload} /> : null}
        {record &&
          sortWidgets(record).map((name, index) => (
            <HomeWidget key={`${name} ${index}`} name={name} record={record} />
          ))}
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BACKGROUND },
  content: { flexGrow: 1 },
});
