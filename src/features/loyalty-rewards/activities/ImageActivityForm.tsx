import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { AddPhotoTile } from '@/components/forms/AddPhotoTile';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import type { Form } from '@/core/forms/useForm';
import type { Picture } from '@/platform/photos';
import type { Proof } from './submitProof';

const SLOTS = [0, 1, 2];

/** Up to three photos that prove an activity. */
export function ImageActivityForm({ form }: { form: Form<Proof> }) {
  const { images } = form.values;
  const setImages = (next: Picture[]) => form.setFieldValue('images', next);
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  return (
    <View style={styles.form}>
      <Text style={styles.hint}>(up to 3 photos to prove the activity)</Text>
      <View style={styles.slots}>
        {SLOTS.map((slot) => {
          const image = images.at(slot);
          return image ? (
            <RemovablePhoto
              key={slot}
              uri={image.uri}
              label={`Photo ${slot + 1}`}
              onRemove={() => setImages(images.filter((one) => one !== image))}
              style={styles.slot}
            />
          ) : (
            <AddPhotoTile
              key={slot}
              index={slot - images.length}
              onPress={() => setIsSheetOpen(true)}
              style={styles.slot}
            />
          );
        })}
      </View>
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onPhoto={(image) => setImages([...images, image].slice(0, SLOTS.length))}
        size={600}
        libraryText="Gallery"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 4 },
  hint: { color: COLOR_BLACK_500 },
  slots: { flexDirection: 'row', gap: 12, marginTop: 8 },
  slot: { flex: 1, maxWidth: 140, aspectRatio: 1 },
});
