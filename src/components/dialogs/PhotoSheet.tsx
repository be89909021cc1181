import { use } from 'react';
import { DialogContext, useAwaiting } from '@/core/forms/awaitedPhotos';
import { launchCamera, launchImageLibrary } from '@/core/utils/pictures';
import { useLostPhoto } from '@/core/utils/useLostPhoto';
import type { Picture } from '@/platform/photos';
import { ActionPress } from './ActionPress';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** `isLost` when Android had ended the app behind the camera, perhaps days ago. */
  onPhoto: (photo: Picture, isLost?: boolean) => void;
  /** The photo is scaled to fit into a square of this size. */
  size: number;
  /** For what is no square. */
  height?: number;
  /** What the photo is for, where a page has several sheets. */
  of?: string | number;
  libraryText?: string;
  /** The page begins with the camera. */
  opensCamera?: boolean;
};

/** Asks where a photo is to come from, and gets it. */
export function PhotoSheet({
  isVisible,
  onClose,
  onPhoto,
  size,
  height = size,
  of = '',
  libraryText = 'Choose from library',
  opensCamera = false,
}: Props) {
  const awaitPhoto = useAwaiting(onPhoto, of);
  /** Android may end the app behind the camera. Each dialog of a page gets its own photos back. */
  const place = `${use(DialogContext)} ${of}`;
  const takePicture = () =>
    void awaitPhoto((onTaken) => launchCamera(size, height, onTaken, place));

  useLostPhoto({
    width: size,
    height,
    of: place,
    onPhoto(photo) {
      onClose();
      onPhoto(photo, true);
    },
    otherwise: () => opensCamera && takePicture(),
  });

  return (
    <ActionPress
      isVisible={isVisible}
      onCancel={onClose}
      actions={[
        { 'Take picture': takePicture },
        {
          [libraryText]: () =>
            void awaitPhoto((onChosen) =>
              launchImageLibrary(size, height, ([photo]) => onChosen(photo)),
            ),
        },
      ]}
    />
  );
}
