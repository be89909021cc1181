import { ActionPress } from '@/components/ActionPress';
import { launchCamera, launchImageLibrary } from '@/core/utils/pictures';
import type { Picture } from '@/platform/photos';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  onPhoto: (photo: Picture) => void;
  /** The photo is scaled to fit into a square of this size. */
  size: number;
};

/** Asks where a photo is to come from, and gets it. */
export const PhotoSheet = ({ isVisible, onClose, onPhoto, size }: Props) => (
  <ActionPress
    isVisible={isVisible}
    onCancel={onClose}
    actions={[
      { 'Take picture': () => launchCamera(size, size, onPhoto) },
      {
        'Choose from library': () => launchImageLibrary(size, size, ([photo]) => onPhoto(photo)),
      },
    ]}
  />
);
