import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/PhotoSheet';
import { RemovablePhoto } from '@/components/RemovablePhoto';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_100, COLOR_BLACK_500 } from '@/components/theme/tokens';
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
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Add photo"
          onPress={() => setIsSheetOpen(true)}
          style={({ pressed }) => [styles.square, styles.empty, pressed && styles.pressed]}
        >
          <PlusIcon size={28} color={COLOR_BLACK_100} />
        </Pressable>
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
  square: { width: 100, height: 100, borderRadius: 4 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_BLACK_100,
    backgroundColor: COLOR_BASE_WHITE,
  },
  pressed: { opacity: 0.6 },
  hint: { color: COLOR_BLACK_500 },
});
