import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { Camera } from '@/components/icons/controls/Camera';
import { Edit } from '@/components/icons/controls/Edit';
import { COLOR_BLACK_800, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useAwaitedPhotos } from '@/core/forms/awaitedPhotos';
import type { Picture } from '@/platform/photos';
import { signUpDraft } from './draft';

type Props = { photo: Picture | null; onChange: (photo: Picture) => void };

/** The photo of a new account. It asks for one at once, but only once; "Cancel" goes on without. */
export function PhotoField({ photo, onChange }: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(!signUpDraft.hasAskedForPhoto);
  const isAwaited = useAwaitedPhotos().length > 0;
  useEffect(() => {
    signUpDraft.hasAskedForPhoto = true;
  }, []);

  return (
    <View style={styles.field}>
      {isAwaited ? (
        <ActivityIndicator accessibilityLabel="Loading" style={styles.photo} />
      ) : photo ? (
        <Touchable accessibilityLabel="Change the photo" onPress={() => setIsSheetOpen(true)}>
          <Avatar uri={photo.uri} style={styles.photo} />
          <Edit style={styles.edit} />
        </Touchable>
      ) : (
        <Camera onPress={() => setIsSheetOpen(true)} style={styles.camera} />
      )}
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onPhoto={onChange}
        size={200}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignItems: 'center', marginBottom: 16 },
  photo: { width: 84, height: 84, borderRadius: RADIUS.round },
  camera: { width: 84, height: 84, borderRadius: RADIUS.round, marginRight: 0 },
  edit: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 26,
    height: 26,
    borderRadius: RADIUS.round,
    marginRight: 0,
    backgroundColor: COLOR_BLACK_800,
  },
});
