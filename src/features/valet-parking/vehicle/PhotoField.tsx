import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { AddPhotoTile } from '@/components/forms/AddPhotoTile';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { COLOR_GREY_500, SPACE } from '@/components/theme/tokens';
import { getVehicleImageLink } from '@/core/links/fileLinks';
import type { VehiclePhoto } from '../records';
import { FieldLabel } from './FieldLabel';

/** New pictures are scaled to fit into a square of this size. */
export const PHOTO_SIZE = 600;

type Props = { photo: VehiclePhoto; onChange: (photo: VehiclePhoto) => void; isBusy?: boolean };

/** The one photo by which a car is known. */
export function PhotoField({ photo, onChange, isBusy = false }: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  return (
    <View pointerEvents={isBusy ? 'none' : 'auto'} style={styles.place}>
      <FieldLabel>Upload Vehicle Photo</FieldLabel>
      {photo ? (
        <RemovablePhoto
          uri={typeof photo === 'string' ? getVehicleImageLink(photo) : photo.uri}
          onRemove={() => onChange(null)}
          style={styles.tile}
        />
      ) : (
        <AddPhotoTile onPress={() => setIsSheetOpen(true)} style={styles.tile}>
          <PlusIcon size={20} color={COLOR_GREY_500} />
        </AddPhotoTile>
      )}
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onPhoto={onChange}
        size={PHOTO_SIZE}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { gap: SPACE.tiny, marginBottom: 24 },
  tile: { width: 100, height: 100 },
});
