import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/Button';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { switchBuildingType } from '@/core/session/actions';
import { useAppDispatch } from '@/core/store';
import { BuildingType } from '@/core/utils/constants';
import { splash } from '@/platform/splash';
import background from '@/Resources/Img/building.jpg';
import { BuildingTypeCarousel } from './BuildingTypeCarousel';
import { useBuildingTypes } from './useBuildingTypes';

/** The welcome screen of the edition with a session for each type of building. */
export function MultiloginMain({ navigation }: ScreenProps<'Main'>) {
  const { height } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const { chosen, loggedIn, areSessionsMoving, selectBuilding } = useBuildingTypes();
  const [refused, setRefused] = useState<BuildingType | null>(null);

  useEffect(() => splash.hide(), []);

  const opening = useSubmit(async (type: BuildingType) => {
    try {
      await dispatch(switchBuildingType(type));
    } catch (failure) {
      setRefused(type);
      throw failure;
    }
  });

  const isPlay = chosen === BuildingType.PLAY;
  const canOpen = isPlay || (chosen !== null && loggedIn.includes(chosen));
  // A session that the server no longer takes can only be replaced.
  const canSignIn = !canOpen || (refused === chosen && !isPlay);

  return (
    <View style={styles.screen}>
      <Image
        accessible={false}
        source={background}
        resizeMode="cover"
        style={[StyleSheet.absoluteFill, styles.background]}
      />
      {chosen ? (
        <>
          <View pointerEvents={areSessionsMoving ? 'none' : 'auto'} style={styles.types}>
            <BuildingTypeCarousel chosen={chosen} loggedIn={loggedIn} onSelect={selectBuilding} />
          </View>
          <View style={[styles.buttons, { marginBottom: height * 0.05 }]}>
            {canOpen && (
              <OutlinedButton loading={areSessionsMoving} onPress={() => opening.submit(chosen)}>
                Open
              </OutlinedButton>
            )}
            {!canOpen && !config.DISABLE_CREATE_ACCOUNT && (
              <Button
                style={styles.button}
                onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_COMMUNITY_CODE)}
              >
                Create Account
              </Button>
            )}
            {canSignIn && (
              <OutlinedButton
                disabled={areSessionsMoving}
                onPress={() =>
                  navigation.navigate(SCREEN_NAMES.AUTH_SIGN_IN, { buildingType: chosen })
                }
              >
                Login
              </OutlinedButton>
            )}
          </View>
        </>
      ) : (
        areSessionsMoving && (
          <View style={styles.waiting}>
            <ActivityIndicator accessibilityLabel="Loading" color={COLOR_BASE_WHITE} size="large" />
          </View>
        )
      )}
    </View>
  );
}

const OutlinedButton = (props: ButtonProps) => (
  <Button
    {...props}
    bordered
    style={[styles.button, styles.outlined]}
    placeholderStyle={styles.label}
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  background: { width: '100%', height: '100%' },
  waiting: { flex: 1, justifyContent: 'center', backgroundColor: `${COLOR_BASE_BLACK}59` },
  types: { flex: 1, justifyContent: 'center' },
  // As high as two buttons, so that the pictures keep their place.
  buttons: { minHeight: 112, justifyContent: 'flex-end', gap: 12, paddingHorizontal: 16 },
  button: { height: 50, borderWidth: 1, borderColor: `${COLOR_BASE_WHITE}66` },
  // The brand's colour is as dark as the evening behind it, and the entrance is as light as a label.
  outlined: { borderColor: COLOR_BASE_WHITE, backgroundColor: `${COLOR_BASE_BLACK}80` },
  label: { color: COLOR_BASE_WHITE },
});
