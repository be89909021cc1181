import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useState, type Dispatch, type SetStateAction } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { ActionPress } from '@/components/ActionPress';
import { swallowPresses } from '@/components/overlay/layers';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
} from '@/components/theme/tokens';
import { launchCamera, launchImageLibrary } from '@/core/utils/pictures';
import type { Picture } from '@/platform/photos';

type Props = { images: Picture[]; setImages: Dispatch<SetStateAction<Picture[]>> };

const SLOTS = [0, 1, 2];
const SIZE = 600;

/** Up to three photos that prove an activity. */
export function ImageActivityForm({ images, setImages }: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const add = (image: Picture) => setImages((before) => [...before, image].slice(0, SLOTS.length));
  const remove = (image: Picture) => {
    // The next one moves to this place; the second tap of a double tap must not take it, too.
    swallowPresses();
    setImages((before) => before.filter((one) => one !== image));
  };

  return (
    <View style={styles.form}>
      <Text accessibilityRole="header" size="large" style={styles.title}>
        Upload photos
      </Text>
      <Text style={styles.hint}>(up to 3 photos to prove the activity)</Text>
      <View style={styles.slots}>
        {SLOTS.map((slot) => {
          const image = images.at(slot);
          return image ? (
            <View key={slot} style={styles.slot}>
              <Image
                source={{ uri: image.uri }}
                accessible
                accessibilityRole="image"
                accessibilityLabel={`Photo ${slot + 1}`}
                style={StyleSheet.absoluteFill}
              />
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`Remove photo ${slot + 1}`}
                onPress={() => remove(image)}
                style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
              >
                <View style={styles.circle}>
                  <XIcon size={14} color={COLOR_BLACK_800} />
                </View>
              </Pressable>
            </View>
          ) : (
            <Pressable
              key={slot}
              accessibilityRole="button"
              accessibilityLabel="Add photo"
              onPress={() => setIsSheetOpen(true)}
              style={({ pressed }) => [styles.slot, styles.add, pressed && styles.pressed]}
            >
              <PlusIcon size={28} color={COLOR_BLACK_100} />
            </Pressable>
          );
        })}
      </View>
      <ActionPress
        isVisible={isSheetOpen}
        onCancel={() => setIsSheetOpen(false)}
        actions={[
          { 'Take picture': () => launchCamera(SIZE, SIZE, add) },
          { Gallery: () => launchImageLibrary(SIZE, SIZE, ([image]) => add(image)) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 4 },
  title: { fontWeight: '600' },
  hint: { color: COLOR_BLACK_500 },
  slots: { flexDirection: 'row', gap: 12, marginTop: 8 },
  slot: { flex: 1, maxWidth: 140, aspectRatio: 1, borderRadius: 8, overflow: 'hidden' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_BLACK_100,
    backgroundColor: COLOR_BASE_WHITE,
  },
  pressed: { opacity: 0.6 },
  // A finger finds it in the corner, not only on the circle.
  remove: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, padding: 6 },
  circle: {
    alignSelf: 'flex-end',
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: COLOR_BASE_WHITE,
  },
});
