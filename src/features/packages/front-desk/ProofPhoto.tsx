import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { AddPhotoTile } from '@/components/forms/AddPhotoTile';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import type { Picture } from '@/platform/photos';
import { PartHeading } from '../PartHeading';

type Props = { photo: Picture | null; onChange: (photo: Picture | null) => void };

/** One photo of everything that is handed over. */
export function ProofPhoto({ photo, onChange }: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  return (
    <View style={styles.part}>
      <PartHeading>Package(s) Photo*</PartHeading>
      {photo ? (
        <RemovablePhoto uri={photo.uri} onRemove={() => onChange(null)} style={styles.photo} />
      ) : (
        <AddPhotoTile onPress={() => setIsSheetOpen(true)} style={styles.photo} />
      )}
      <Text size="caption" style={styles.hint}>
        *Take a photo of all signed-out packages grouped together when signing out multiple packages
      </Text>
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        size={600}
        onPhoto={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 12 },
  photo: { width: 100, height: 100 },
  hint: { color: COLOR_BLACK_500 },
});
