import { UploadSimpleIcon } from 'phosphor-react-native/src/icons/UploadSimple';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ActionPress } from '@/components/dialogs/ActionPress';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { Text } from '@/components/Text';
import { COLOR_GREEN_500, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useAwaitedPhotos, useAwaiting } from '@/core/forms/awaitedPhotos';
import { launchCamera, launchImageLibrary } from '@/core/utils/pictures';
import { useLostPhoto } from '@/core/utils/useLostPhoto';
import { pickDocuments } from '@/platform/documents';
import type { Picture } from '@/platform/photos';
import { PHOTO_SIZE } from '../../rooms/rooms';
import type { AnswerValue, PickedFile } from './answers';

const MAX_PHOTOS = 6;

type Props = {
  label: string;
  files: AnswerValue[];
  /** Gets what was picked, in the place of all that was there. */
  onLoadFiles: (files: PickedFile[]) => void;
};

/** Picks photos or documents for a task. */
export function DocumentsPicker({ label, files, onLoadFiles }: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const awaitPhotos = useAwaiting(onLoadFiles, label);
  const awaited = useAwaitedPhotos(label);

  const loadPhoto = (photo: Picture) => onLoadFiles([photo]);
  useLostPhoto({ width: PHOTO_SIZE, height: PHOTO_SIZE, onPhoto: loadPhoto, of: label });

  const picked = files.filter(Boolean);
  const action = picked.length > 0 ? 'Replace' : 'Upload';
  const uploadDocuments = async (onChosen: (documents: PickedFile[]) => void) => {
    try {
      const documents = await pickDocuments();
      if (documents.length > 0) onChosen(documents);
    } catch {
      showMessage({ type: 'warning', message: 'Something went wrong with upload' });
    }
  };

  return (
    <View style={styles.picker}>
      <Button
        bordered
        size="medium"
        accessibilityLabel={`${action}: ${label}`}
        onPress={() => setIsSheetOpen(true)}
        style={styles.button}
      >
        <UploadSimpleIcon size={20} color={COLOR_PRIMARY} />
        {action}
      </Button>
      {picked.map((file, index) => (
        <Text key={index} numberOfLines={1} ellipsizeMode="middle" style={styles.file}>
          {typeof file === 'string' ? file : file.name}
        </Text>
      ))}
      {awaited.map((giveUp, index) => (
        <RemovablePhoto key={index} onRemove={giveUp} style={styles.awaited} />
      ))}
      <ActionPress
        isVisible={isSheetOpen}
        onCancel={() => setIsSheetOpen(false)}
        actions={[
          {
            'Take picture': () =>
              void awaitPhotos((onTaken) =>
                launchCamera(PHOTO_SIZE, PHOTO_SIZE, (photo) => onTaken([photo]), label),
              ),
          },
          {
            'Choose from library': () =>
              void awaitPhotos((onChosen) =>
                launchImageLibrary(PHOTO_SIZE, PHOTO_SIZE, onChosen, MAX_PHOTOS),
              ),
          },
          { 'Upload documents': () => void awaitPhotos(uploadDocuments) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: SPACE.small },
  button: { gap: SPACE.small },
  awaited: { width: 80, height: 80 },
  file: { color: COLOR_GREEN_500 },
});
