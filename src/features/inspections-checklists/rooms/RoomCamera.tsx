import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { isInDoubt } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import type { LiveCameraHandle } from '@/platform/liveCamera';
import { photos as device, type Picture } from '@/platform/photos';
import { itemOf } from '../state/roomImages';
import { CameraPreview } from './CameraPreview';
import { inTurn } from './inTurn';
import { photosNotSaved } from './photosNotSaved';
import type { RoomCameraProps } from './record';
import { MAX_PHOTOS, PHOTO_SIZE } from './rooms';
import { SlowNote } from './SlowNote';
import { useRoomChanges } from './useRoomChanges';

/** Takes the photos of one item, sends them and leads on to it. */
export function RoomCamera({ record, roomId, item: given, onDone }: RoomCameraProps) {
  /** A colleague may have taken photos of it since the list was shown. */
  const [item] = useState(() => itemOf(record.rooms, roomId, given.id) ?? given);
  const camera = useRef<LiveCameraHandle>(null);
  const [photos, setPhotos] = useState<Picture[]>([]);
  const stored = item.images?.length ?? 0;
  const count = stored + photos.length;
  const { change } = useRoomChanges(record, roomId);

  const sending = useSubmit(
    async (taken: Picture[], end: () => void) => {
      try {
        if (taken.length > 0) {
          await inTurn(record, () => record.sendPhotos(roomId, item.id, taken));
        }
      } catch (failure) {
        const before = isInDoubt(failure) ? (item.images ?? []) : undefined;
        // They wait in the item.
        change(item.id, (now) => ({
          photos: [...now.photos, ...taken],
          unsent: { photos: taken, before },
        }));
        throw photosNotSaved(failure);
      } finally {
        end();
      }
    },
    { done: 'The photos are saved.' },
  );
  const leaving = useLeaveQuestion(photos.length > 0, sending.isSubmitting);
  const send = async (taken: Picture[]) => {
    let hasEnded = false;
    await sending.submit(taken, () => {
      hasEnded = true;
    });
    if (!hasEnded) return;
    // They are in the item now, stored or not.
    setPhotos([]);
    leaving.ask(onDone);
  };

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
    if (stored + taken.length >= MAX_PHOTOS) void send(taken);
  });

  const isBusy = sending.isSubmitting || capturing.isSubmitting;
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <CameraPreview camera={camera} />
      {/* On a small phone its shade lies on the button that allows the camera. */}
      <View
        pointerEvents="box-none"
        style={[styles.foot, shade, { paddingBottom: bottom + SPACE.huge }]}
      >
        <Text size="heading" style={[styles.text, styles.name]}>
          {item.name}
        </Text>
        {item.description ? <Text style={styles.text}>{item.description}</Text> : null}
        <SlowNote isBusy={sending.isSubmitting} style={styles.text} />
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
            onPress={() => void send(photos)}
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

/** White text can be read on it. */
const shade: ViewStyle = {
  backgroundImage: 'linear-gradient(transparent, rgba(0, 0, 0, 0.7) 40%, #000000)',
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_BLACK },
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
