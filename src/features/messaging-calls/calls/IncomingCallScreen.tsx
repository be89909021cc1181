import { StackActions } from '@react-navigation/native';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { PhoneDisconnectIcon } from 'phosphor-react-native/src/icons/PhoneDisconnect';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_GREEN_600,
  RADIUS,
} from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import type { VoiceCall, VoiceCallInvite } from '@/platform/voice';
import { OnlyOnce } from './OnlyOnce';
import { useCloseScreen } from './useCloseScreen';
import { needMicrophone } from './useVoiceCall';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_INCOMING_CALL_SCREEN: {
      callInvite: VoiceCallInvite;
      clientPhone: string;
      /** The caller may hang up before this screen is there to hear it. */
      isOver: () => boolean;
    };
  }
}

type Props = ScreenProps<'APP_INCOMING_CALL_SCREEN'>;

/** A resident calls the building's maintenance line. */
export const IncomingCallScreen = (props: Props) => (
  <OnlyOnce>
    <RingingCall {...props} />
  </OnlyOnce>
);

function RingingCall({ navigation, route }: Props) {
  const { callInvite, clientPhone, isOver } = route.params;
  const { bottom } = useSafeAreaInsets();
  const close = useCloseScreen();

  const openCall = useEffectEvent((call: VoiceCall) =>
    navigation.dispatch({
      ...StackActions.replace(SCREEN_NAMES.APP_CALL_SCREEN, { call, clientPhone }),
      source: route.key,
      target: navigation.getState().key,
    }),
  );
  const leave = useEffectEvent(close);
  // The phone's own call window can answer, too, so only these events tell what has become of it.
  useEffect(() => {
    if (isOver()) return leave();
    let isOpen = true;
    const stopRinging = () => {
      if (isOpen) leave();
    };
    callInvite.on('accepted', (call) => (isOpen ? openCall(call) : call.disconnect()));
    callInvite.on('rejected', stopRinging);
    callInvite.on('cancelled', stopRinging);
    return () => {
      isOpen = false;
      // Nobody could answer any more. A call that has been answered refuses.
      callInvite.reject().catch(() => {});
    };
  }, [callInvite, isOver]);

  const { submit: accept, isSubmitting } = useSubmit(async () => {
    await needMicrophone();
    await callInvite.accept().catch(() => {
      throw new Error('The call could not be answered.');
    });
  });

  return (
    <View testID="incomingCallScreen" style={styles.page}>
      <View style={styles.caller}>
        <Text size="title" testID="residentInfo" style={styles.phone}>
          {clientPhone}
        </Text>
      </View>
      <View ref={useKeepClear()} style={[styles.buttons, { paddingBottom: bottom || 30 }]}>
        <Button
          testID="disconnectButton"
          accessibilityLabel="Decline"
          danger
          style={styles.pill}
          onPress={() => callInvite.reject().catch(close)}
        >
          <PhoneDisconnectIcon size={26} weight="fill" color={COLOR_BASE_WHITE} />
        </Button>
        <Button
          testID="acceptButton"
          accessibilityLabel="Accept"
          loading={isSubmitting}
          style={[styles.pill, styles.accept]}
          onPress={accept}
        >
          <PhoneIcon size={26} weight="fill" color={COLOR_BASE_WHITE} />
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BLACK_800 },
  caller: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  phone: { color: COLOR_BASE_WHITE },
  buttons: { flexDirection: 'row', gap: 16, paddingHorizontal: 16 },
  pill: { flex: 1, minHeight: 56, borderRadius: RADIUS.round },
  accept: { backgroundColor: COLOR_GREEN_600 },
});
