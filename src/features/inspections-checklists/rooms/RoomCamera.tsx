import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { createFormDataFromArray } from '@/core/utils/formData';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { useCameraPermission } from '@/core/utils/useCameraPermission';
import { LiveCamera, type LiveCameraHandle } from '@/platform/liveCamera';
import { photos as device, type Picture } from '@/platform/photos';
import { inTurn } from './inTurn';
import type { RoomCameraProps } from './record';
import { MAX_PHOTOS, PHOTO_SIZE } from './rooms';
import { useStepWhenSaved } from './useStepWhenSaved';

/** Takes the photos of one item, sends them and leads on to it. */
export function RoomCamera({ record, roomId, item, onDone }: RoomCameraProps) {
  const camera = useRef<LiveCameraHandle>(null);
  const [photos, setPhotos] = useState<Picture[]>([]);
  const leaving = useLeaveQuestion(photos.length > 0);
  const leadOn = useStepWhenSaved(photos.length > 0);
  const stored = item.images?.length ?? 0;
  const count = stored + photos.length;

  const sending = useSubmit(async (taken: Picture[]) => {
    const form = createFormDataFromArray({ images: taken });
    let unsent: Picture[] | undefined;
    try {
      if (taken.length > 0) {
        await inTurn(record, () => record.sendPhotos(roomId, item.id, form));
      }
    } catch (failure) {
      showMessage({ type: 'warning', message: failureText(failure) });
      unsent = taken;
    }
    // They are in the item now, stored or not.
    setPhotos([]);
    leadOn(() => onDone(unsent));
  });

  const capturing = useSubmit(async () => {
    let photo: Picture;
    try {
      if (!camera.current) return;
      const raw = await camera.current.takePhoto();
      photo = await device.scalePhoto(raw, PHOTO_SIZE, PHOTO_SIZE);
    } catch {
      throw new Error(NOTIFICATIONS.WARNING);
    }
    const taken = [...photos, photo];
    setPhotos(taken);
    if (stored + taken.length >= MAX_PHOTOS) void sending.submit(taken);
  });

  const isBusy = sending.isSubmitting || capturing.isSubmitting;
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <Preview camera={camera} />
      <View style={[styles.foot, shade, { paddingBottom: bottom + SPACE.huge }]}>
        <Text size="heading" style={[styles.text, styles.name]}>
          {item.name}
        </Text>
        {item.description ? <Text style={styles.text}>{item.description}</Text> : null}
        <View style={styles.row}>
          <Text accessibilityLiveRegion="polite" style={[styles.text, styles.side]}>
            {count} Photo(s)
          </Text>
          <Touchable
            accessibilityLabel="Take photo"
            disabled={isBusy || count >= MAX_PHOTOS}
            onPress={() => void capturing.submit()}
            style={[styles.capture, (isBusy || count >= MAX_PHOTOS) && styles.inactive]}
          />
          <Button
            transparent
            size="medium"
            disabled={capturing.isSubmitting}
            loading={sending.isSubmitting}
            onPress={() => void sending.submit(photos)}
            style={styles.side}
            placeholderStyle={styles.text}
          >
            {count > 0 ? 'Continue' : 'Skip'}
          </Button>
        </View>
      </View>
      {leaving.question}
    </View>
  );
}

/** The camera runs only while its screen is in front. */
function Preview({ camera }: { camera: React.RefObject<LiveCameraHandle | null> }) {
  const isInFront = useIsFocused();
  const { hasPermission, permissionChecked, request } = useCameraPermission();
  const [state, setState] = useState<'starting' | 'ready' | 'failed'>('starting');

  if (!permissionChecked) return <Loading />;
  if (!hasPermission) {
    return (
      <Note
        text="Photos are taken with the camera, which this app may not use yet."
        action="Allow camera"
        onPress={request}
      />
    );
  }
  if (state === 'failed') {
    return (
      <LoadFailure
        error="The camera could not be started."
        onRetry={() => setState('starting')}
        style={styles.failure}
      />
    );
  }
  return (
    <View style={styles.preview}>
      {isInFront && (
        <LiveCamera
          ref={camera}
          onReady={() => setState('ready')}
          onFailure={() => setState('failed')}
        />
      )}
      {state === 'starting' && <Loading style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/** White text can be read on it. */
const shade: ViewStyle = {
  backgroundImage: 'linear-gradient(transparent, rgba(0, 0, 0, 0.7) 40%, #000000)',
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_BLACK },
  preview: { ...StyleSheet.absoluteFill },
  failure: { backgroundColor: COLOR_BASE_WHITE },
  foot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    gap: SPACE.small,
    paddingTop: 80,
    paddingHorizontal: SPACE.large,
  },
  text: { color: COLOR_BASE_WHITE, fontSize: 14 },
  name: { fontSize: 18, fontWeight: '500' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: SPACE.large,
  },
  side: { width: '33%' },
  capture: {
    width: 70,
    height: 70,
    borderWidth: 4,
    borderColor: COLOR_BASE_WHITE,
    borderRadius: RADIUS.round,
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  inactive: { opacity: 0.4 },
});
