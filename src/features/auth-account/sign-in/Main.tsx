import { useEffect, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { lazyComponent } from '@/components/lazyComponent';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { config } from '@/core/config';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { crashReporter } from '@/platform/crashReporter';
import { splash } from '@/platform/splash';
import background from '@/Resources/Img/building.jpg';

const BuildingSheet = lazyComponent(
  () => import('./BuildingSheet').then((module) => module.BuildingSheet),
  { isPart: true },
);

async function fetchBuildingData() {
  if (!config.BUILDING_ID) return null;
  try {
    // Only an edition for one building asks the server anything here.
    const { getBuilding } = await import('@/core/building/api');
    return (await getBuilding(config.BUILDING_ID)).data;
  } catch {
    crashReporter.report(new Error('Error occured while fetching building data.'));
    return null;
  }
}

/** The welcome screen: the first thing that anybody sees of the app. */
export function Main({ navigation }: ScreenProps<'Main'>) {
  const { height } = useWindowDimensions();
  const { data: building } = useRequest(fetchBuildingData);
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  useEffect(() => splash.hide(), []);

  return (
    <View style={styles.screen}>
      <Image
        accessible={false}
        source={background}
        resizeMode="cover"
        style={[StyleSheet.absoluteFill, styles.background]}
      />
      {building && (
        <Touchable
          accessibilityLabel="About the building"
          hitSlop={8}
          onPress={() => setIsSheetOpen(true)}
          style={[styles.info, { top: height * 0.1 }]}
        >
          <Text size="large" style={styles.infoText}>
            i
          </Text>
        </Touchable>
      )}
      <View ref={useKeepClear()} style={[styles.foot, { marginBottom: height * 0.05 }]}>
        <Button
          size="large"
          style={styles.login}
          onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_SIGN_IN)}
        >
          Login
        </Button>
      </View>
      {building && (
        <BuildingSheet
          building={building}
          isVisible={isSheetOpen}
          onClose={() => setIsSheetOpen(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  background: { width: '100%', height: '100%' },
  foot: { width: '95%' },
  // The brand's colour is as dark as the evening behind it.
  login: { borderWidth: 1, borderColor: `${COLOR_BASE_WHITE}66` },
  info: {
    position: 'absolute',
    right: 30,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: COLOR_BASE_WHITE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  infoText: { color: COLOR_BASE_WHITE, fontWeight: 'bold' },
});
