import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { isInDoubt } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import type { LiveCameraHandle } from '@/platform/liveCamera';
import { photos as device, type Picture } from '@/platform/photos';
import { photosOf } from '../data/changes';
import { CameraPreview } from './CameraPreview';
import { inTurn } from './inTurn';
import { countPhotos } from './ItemPhotos';
import { photosNotSaved } from './photosNotSaved';
import type { RoomCameraProps } from './record';
import { MAX_PHOTOS, PHOTO_SIZE } from './rooms';
import { SlowNote } from './SlowNote';
import { useRoomChanges } from './useRoomChanges';

/** Takes the photos of one item, sends them and leads on to it. Until they have arrived they wait there. */
export function RoomCamera({ record, roomId, item: given, onDone }: RoomCameraProps) {
  const navigation = useNavigation();
  const camera = useRef<LiveCameraHandle>(null);
  const { room, changes, newest, change } = useRoomChanges(record, roomId);
  const item = room?.roomItems.find(({ id }) => id === given.id) ?? given;
  const { photos } = photosOf(changes, item.id);
  const count = countPhotos({ item, photos });

  const sending = useSubmit(
    async (end: () => void) => {
      const { photos: taken } = photosOf(newest(), item.id);
      const keepTry = (before?: string[]) =>
        change(item.id, () => ({ unsent: { photos: taken, before } }));
      try {
        if (taken.length === 0) return;
        await inTurn(record, async () => {
          // The app may end before an answer comes.
          keepTry(item.images ?? []);
          await record.sendPhotos(roomId, item.id, taken);
          change(item.id, (now) => ({
            photos: now.photos.filter(({ name }) => !taken.some((one) => one.name === name)),
            unsent: undefined,
          }));
        });
      } catch (failure) {
        if (!isInDoubt(failure)) keepTry();
        throw photosNotSaved(failure);
      } finally {
        end();
      }
    },
    { done: 'The photos are saved.' },
  );
  const send = async () => {
    let hasEnded = false;
    await sending.submit(() => {
      hasEnded = true;
    });
    // They are in the item now, stored or not. Whoever has gone elsewhere meanwhile stays there.
    if (hasEnded && navigation.isFocused()) onDone();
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
    change(item.id, (now) => ({ photos: [...now.photos, photo] }));
    if (count + 1 >= MAX_PHOTOS) void send();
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
            onPress={() => void send()}
            style={styles.side}
            placeholderStyle={styles.text}
          >
            {count > 0 ? 'Continue' : 'Skip'}
          </Button>
        </View>
      </View>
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
