/*
 * Lets the person choose a type of building and offers what can be done with it: open it, sign in
 * or create an account. `useBuildingTypes` supplies the choice and the types with a session, while
 * the opening state tells which type is being opened and which was refused. From these the buttons
 * are worked out anew at each render. An opening under way is given up as soon as another type is
 * chosen or the screen loses focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/Button';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { switchBuildingType } from '@/core/session/actions';
import { giveUpOpening, useOpeningType, useRefusedType } from '@/core/session/opening';
import { useAppDispatch } from '@/core/store';
import { BuildingType } from '@/core/utils/constants';
import { splash } from '@/platform/splash';
import { buildingDrawing } from '@/Resources/Img/building';
import { BuildingTypeCarousel } from './BuildingTypeCarousel';
import { useBuildingTypes } from './useBuildingTypes';

/** The welcome screen of the edition with a session for each type of building. */
export function MultiloginMain({ navigation }: ScreenProps<'Main'>) {
  const { height } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const { chosen, loggedIn, selectBuilding } = useBuildingTypes();
  const opening = useOpeningType();
  const refused = useRefusedType();

  // Runs after the first render, which may still be the bare background, so the splash screen
  // doesn't wait for storage.
  useEffect(() => splash.hide(), []);
  // The callback must be the same function at each render. With a new one, `useFocusEffect` would
  // run the cleanup after every render and give up an opening that has just begun.
  useFocusEffect(giveUpOpeningOnLeave);

  const select = (type: BuildingType) => {
    // The carousel may report the type that is already chosen, and that must not stop its opening.
    if (type !== chosen) giveUpOpening();
    selectBuilding(type);
  };

  const switchToAnotherBuildingType = async (type: BuildingType) => {
    try {
      await dispatch(switchBuildingType(type));
    } catch (failure) {
      // The failure ends here as a message, and the person stays on this screen with the buttons
      // to try again.
      showMessage({ type: 'warning', message: failureText(failure) });
    }
  };

  // `chosen` is null until storage has been read. The return has to stay below the hooks, which
  // must run in the same order at each render.
  if (!chosen) return <Evening />;

  const isPlay = chosen === BuildingType.PLAY;
  // PLAY can be opened without a session. So WORK with a session shows Open, WORK after a refusal
  // Open and Login, LIVE without a session Login and, unless disabled, Create Account, and PLAY
  // just Open.
  const canOpen = isPlay || loggedIn.includes(chosen);
  // A session that the server no longer takes can only be replaced.
  const canSignIn = !canOpen || (refused === chosen && !isPlay);

  return (
    <Evening>
      <View style={styles.types}>
        <BuildingTypeCarousel chosen={chosen} loggedIn={loggedIn} onSelect={select} />
      </View>
      <View style={[styles.buttons, { marginBottom: height * 0.05 }]}>
        {canOpen && (
          <OutlinedButton
            loading={opening === chosen}
            onPress={() => switchToAnotherBuildingType(chosen)}
          >
            Open
          </OutlinedButton>
        )}
        {!canOpen && !config.DISABLE_CREATE_ACCOUNT && (
          <Button
            size="large"
            style={styles.button}
            onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_COMMUNITY_CODE)}
          >
            Create Account
          </Button>
        )}
        {canSignIn && (
          <OutlinedButton
            onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_SIGN_IN, { buildingType: chosen })}
          >
            Login
          </OutlinedButton>
        )}
      </View>
    </Evening>
  );
}

/** An answer that comes when the person is elsewhere must not open the app over that page. */
const giveUpOpeningOnLeave = () => giveUpOpening;

/**
 * Also drawn without children while the choice is loading, so the background stays the same when
 * the buttons appear.
 */
const Evening = ({ children }: { children?: ReactNode }) => (
  <View style={styles.screen}>
    <Image
      accessible={false}
      source={buildingDrawing}
      resizeMode="cover"
      style={[StyleSheet.absoluteFill, styles.background]}
    />
    {children}
  </View>
);

/**
 * The caller's props are spread first, so the look set here wins over a `style` or `size` passed
 * in.
 */
const OutlinedButton = (props: ButtonProps) => (
  <Button
    {...props}
    bordered
    size="large"
    style={[styles.button, styles.outlined]}
    placeholderStyle={styles.label}
  />
);

/**
 * With `flex-end` a single button sits at the bottom of the 112, where the lower of two would be.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  background: { width: '100%', height: '100%' },
  types: { flex: 1, justifyContent: 'center' },
  // As high as two buttons, so that the pictures keep their place.
  buttons: { minHeight: 112, justifyContent: 'flex-end', gap: 12, paddingHorizontal: 16 },
  button: { borderWidth: 1, borderColor: `${COLOR_BASE_WHITE}66` },
  // The brand's colour is as dark as the evening behind it, and the entrance is as light as a label.
  outlined: { borderColor: COLOR_BASE_WHITE, backgroundColor: `${COLOR_BASE_BLACK}B3` },
  label: { color: COLOR_BASE_WHITE },
});
