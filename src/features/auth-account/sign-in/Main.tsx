/*
 * Draws the welcome screen: a picture over the whole area, a Login button at the foot and, if the
 * configuration names a building, the button that tells about it.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { lazyComponent } from '@/components/lazyComponent';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { splash } from '@/platform/splash';
import { buildingDrawing } from '@/Resources/Img/building';

/**
 * The import sits inside a function, so the building's code is not loaded together with this
 * screen.
 */
const AboutBuilding = lazyComponent(
  () => import('./AboutBuilding').then((module) => module.AboutBuilding),
  { isPart: true },
);

/** The welcome screen: the first thing that anybody sees of the app. */
export function Main({ navigation }: ScreenProps<'Main'>) {
  // The foot keeps a twentieth of the window's height free below it, which is 40 for a height of
  // 800.
  const { height } = useWindowDimensions();

  // Runs once, after the first render has been committed, so the splash covers the app until there
  // is something to see.
  useEffect(() => splash.hide(), []);

  return (
    <View style={styles.screen}>
      <Image
        accessible={false}
        source={buildingDrawing}
        resizeMode="cover"
        style={[StyleSheet.absoluteFill, styles.background]}
      />
      {config.BUILDING_ID && <AboutBuilding id={config.BUILDING_ID} />}
      <View style={[styles.foot, { marginBottom: height * 0.05 }]}>
        <Button
          size="large"
          style={styles.login}
          onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_SIGN_IN)}
        >
          Login
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  background: { width: '100%', height: '100%' },
  foot: { width: '95%' },
  // The brand's colour is as dark as the evening behind it.
  login: { borderWidth: 1, borderColor: `${COLOR_BASE_WHITE}66` },
});
