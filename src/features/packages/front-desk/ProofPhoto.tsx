import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
} from '@/components/theme/tokens';
import type { Picture } from '@/platform/photos';
import { PhotoSheet } from '../PhotoSheet';

type Props = { photo: Picture | null; onChange: (photo: Picture | null) => void };

/** One photo of everything that is handed over. */
export function ProofPhoto({ photo, onChange }: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  return (
    <View style={styles.part}>
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        Package(s) Photo*
      </Text>
      {photo ? (
        <View style={styles.place}>
          <Image
            source={{ uri: photo.uri }}
            accessibilityLabel="Photo of the packages"
            style={styles.square}
          />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Remove photo"
            onPress={() => onChange(null)}
            style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
          >
            <View style={styles.circle}>
              <XCircleIcon size={24} color={COLOR_BLACK_800} />
            </View>
          </Pressable>
        </View>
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
  heading: { fontWeight: '500' },
  place: { alignSelf: 'flex-start' },
  square: { width: 100, height: 100, borderRadius: 4 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_BLACK_100,
    backgroundColor: COLOR_BASE_WHITE,
  },
  // Its middle lies on the photo's corner.
  remove: {
    position: 'absolute',
    right: -22,
    bottom: -22,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: { borderRadius: 12, backgroundColor: COLOR_BASE_WHITE },
  pressed: { opacity: 0.6 },
  hint: { color: COLOR_BLACK_500 },
});
