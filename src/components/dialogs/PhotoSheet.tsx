import { launchCamera, launchImageLibrary } from '@/core/utils/pictures';
import type { Picture } from '@/platform/photos';
import { ActionPress } from './ActionPress';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  onPhoto: (photo: Picture) => void;
  /** The photo is scaled to fit into a square of this size. */
  size: number;
  /** For what is no square. */
  height?: number;
};

/** Asks where a photo is to come from, and gets it. */
export const PhotoSheet = ({ isVisible, onClose, onPhoto, size, height = size }: Props) => (
  <ActionPress
    isVisible={isVisible}
    onCancel={onClose}
    actions={[
      { 'Take picture': () => launchCamera(size, height, onPhoto) },
      {
        'Choose from library': () => launchImageLibrary(size, height, ([photo]) => onPhoto(photo)),
      },
    ]}
  />
);
