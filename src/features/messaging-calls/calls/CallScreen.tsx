import { MicrophoneSlashIcon } from 'phosphor-react-native/src/icons/MicrophoneSlash';
import { PhoneDisconnectIcon } from 'phosphor-react-native/src/icons/PhoneDisconnect';
import { PhoneOutgoingIcon } from 'phosphor-react-native/src/icons/PhoneOutgoing';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '@/components/Avatar';
import { Button } from '@/components/Button';
import { chosenState } from '@/components/chosenState';
import { useKeepClear } from '@/components/overlay/keepClear';
import { ScrollView } from '@/components/ScrollView';
import { Text, TEXT_SIZES } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLUE_200,
  COLOR_BLUE_700,
  COLOR_GREY_600,
  COLOR_RED_500,
  RADIUS,
} from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import type { VoiceCall } from '@/platform/voice';
import type { CallClientData } from '../records';
import { selectIsMTCallRecordEnabled } from '../state';
import { OnlyOnce } from './OnlyOnce';
import { RecordingTimer } from './RecordingTimer';
import { useCloseScreen } from './useCloseScreen';
import { useVoiceCall } from './useVoiceCall';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Without a call that goes on already, the screen places one. */
    APP_CALL_SCREEN: Partial<CallClientData> & { call?: VoiceCall };
  }
}

type Props = ScreenProps<'APP_CALL_SCREEN'>;

/** A call between the staff and a resident. Whoever leaves the screen hangs up. */
export const CallScreen = (props: Props) => (
  <OnlyOnce>
    <RunningCall {...props} />
  </OnlyOnce>
);

function RunningCall({ route }: Props) {
  const { call, clientId, clientName, clientAvatar, clientPhone, buildingName } = route.params;
  const isRecorded = useAppSelector(selectIsMTCallRecordEnabled);
  const { bottom } = useSafeAreaInsets();
  // On a small phone a long name would push the number under the buttons.
  const { height } = useWindowDimensions();
  const isSmall = height < 640;
  const pictureSize = Math.min(96, height / 10);
  const close = useCloseScreen();
  const { error, isMuted, toggleMute } = useVoiceCall({ call, clientId, clientName, onEnd: close });

  return (
    <View testID="callScreen" style={[styles.page, { paddingBottom: bottom || 30 }]}>
      <ScrollView
        style={styles.page}
        contentContainerStyle={[styles.info, isSmall && styles.smallInfo]}
      >
        {isRecorded && !error && <RecordingTimer />}
        <View testID="residentInfo" style={styles.resident}>
          <Avatar
            uri={getAvatarLink(clientAvatar)}
            style={[
              styles.avatar,
              { width: pictureSize, height: pictureSize },
              !clientAvatar && styles.invisible,
            ]}
          />
          <Text size={isSmall ? 'heading' : 'title'} numberOfLines={3} style={styles.name}>
            {clientName}
          </Text>
          <Text size="large">{clientPhone}</Text>
          <Text size="large" style={styles.building}>
            {buildingName}
          </Text>
        </View>
        <View style={styles.line}>
          <PhoneOutgoingIcon size={22} color={COLOR_BLACK_500} />
          <Text size="large" testID="residentPhone">
            {clientPhone}
          </Text>
        </View>
      </ScrollView>
      <View ref={useKeepClear()} style={styles.buttons}>
        {error ? (
          <Text size="large" accessibilityRole="alert" style={styles.error}>
            {error}
          </Text>
        ) : (
          <Button
            testID="muteButton"
            {...chosenState(isMuted)}
            style={[styles.pill, isMuted ? styles.muted : styles.mute]}
            placeholderStyle={isMuted ? styles.mutedLabel : styles.muteLabel}
            onPress={toggleMute}
          >
            <MicrophoneSlashIcon size={22} color={isMuted ? COLOR_BLUE_200 : COLOR_BLUE_700} />
            Mute
          </Button>
        )}
        <Button
          testID="disconnectButton"
          accessibilityLabel={error ? undefined : 'Hang up'}
          danger
          style={styles.pill}
          onPress={close}
        >
          {error ? (
            'Close'
          ) : (
            <PhoneDisconnectIcon size={26} weight="fill" color={COLOR_BASE_WHITE} />
          )}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  info: { gap: 24, paddingVertical: 24, paddingHorizontal: 16 },
  smallInfo: { gap: 12, paddingVertical: 12 },
  resident: { alignItems: 'center', gap: 4 },
  avatar: { borderRadius: 48, marginBottom: 8 },
  invisible: { opacity: 0 },
  // What is missing keeps its place.
  name: { minHeight: TEXT_SIZES.title.lineHeight, textAlign: 'center', fontWeight: '600' },
  building: { minHeight: TEXT_SIZES.large.lineHeight, color: COLOR_BLACK_500 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_600,
  },
  buttons: { gap: 16, paddingHorizontal: 16 },
  error: { textAlign: 'center', color: COLOR_RED_500 },
  pill: { minHeight: 56, borderRadius: RADIUS.round, gap: 8 },
  mute: { backgroundColor: COLOR_BLUE_200 },
  muteLabel: { fontSize: 16, fontWeight: '500', color: COLOR_BLUE_700 },
  muted: { backgroundColor: COLOR_BLUE_700 },
  mutedLabel: { fontSize: 16, fontWeight: '500', color: COLOR_BLUE_200 },
});
