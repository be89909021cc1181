import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useAwaitedPhotos } from '@/core/forms/awaitedPhotos';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { NUMBER_OF_IMAGES_TO_SAVE } from '@/core/utils/constants';
import type { FormPhoto } from '@/core/utils/pictures';
import { PhotoSheet } from '../dialogs/PhotoSheet';
import { ImagesGallery } from '../gallery/ImagesGallery';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, COLOR_GREY_300, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';
import { UriImage } from '../UriImage';
import { AddPhotoTile } from './AddPhotoTile';

export type { FormPhoto };

type Props = {
  value?: FormPhoto[];
  /** Gets the whole list after every change. Without it nothing can be added. */
  onInputChange?: (pictures: FormPhoto[]) => void;
  maxImagesNumber?: number;
  isDisabled?: boolean;
  /** While they are being sent nothing can be changed, and nothing moves. */
  isBusy?: boolean;
  withImageGallery?: boolean;
  /** The size that new pictures are scaled to. */
  dimension?: { width?: number; height?: number };
  containerStyle?: StyleProp<ViewStyle>;
  thumbnailStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  placeholderImageStyle?: StyleProp<ViewStyle>;
  /** What stands on the tile that adds a picture. */
  placeholder?: ReactNode;
  /** What the photos are for, where a page has several rows. */
  of?: string | number;
  /**
   * The address of a picture that the server has stored under this name: in the building's folder, unless
   * this says otherwise. The demo community serves each from every folder, so look where yours lie.
   */
  linkOf?: (name: string) => string;
};

const NONE: FormPhoto[] = [];

/** The photos of a form: to look at, and to add and remove before they are sent. */
export function PhotoRow({
  value: pictures = NONE,
  onInputChange,
  maxImagesNumber,
  isDisabled = false,
  isBusy = false,
  withImageGallery = false,
  dimension: { width = 400, height = 400 } = {},
  containerStyle,
  thumbnailStyle,
  imageStyle,
  placeholderImageStyle,
  placeholder,
  of,
  linkOf = getBuildingFileLink,
}: Props) {
  /** A new picture takes a moment to be scaled; another may be removed meanwhile. */
  const newest = useRef(pictures);
  useEffect(() => {
    newest.current = pictures;
  }, [pictures]);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [isGalleryOpen, setIsGalleryOpen] = useState(false);
  const size = Math.min(useWindowDimensions().width / 3 - 40, 140);
  const limit = maxImagesNumber || NUMBER_OF_IMAGES_TO_SAVE;
  const canAdd = !isDisabled && onInputChange && pictures.length < limit;
  const awaited = useAwaitedPhotos(of);
  const places = Math.min(awaited.length + 1, limit - pictures.length);

  // When its dialog opens again, another row begins with what there was.
  const giveUp = useEffectEvent(() => awaited.forEach((one) => one()));
  useEffect(() => () => giveUp(), []);

  const addressOf = (picture: FormPhoto) =>
    typeof picture === 'string' ? linkOf(picture) : picture.uri;

  const change = (list: FormPhoto[]) => {
    newest.current = list;
    onInputChange?.(list);
  };
  const add = (picture: FormPhoto) => {
    if (newest.current.length < limit) change([...newest.current, picture]);
  };

  const remove = (picture: FormPhoto) => change(newest.current.filter((one) => one !== picture));

  return (
    <View
      testID="questionImage"
      pointerEvents={isBusy ? 'none' : 'auto'}
      style={[styles.row, containerStyle]}
    >
      {pictures.map((picture, index) => (
        <View
          key={index}
          style={[styles.place, !isDisabled && styles.placeWithCross, thumbnailStyle]}
        >
          <Pressable
            accessibilityRole={withImageGallery ? 'button' : 'image'}
            accessibilityLabel={`Photo ${index + 1} of ${pictures.length}`}
            disabled={!withImageGallery}
            onPress={() => setIsGalleryOpen(true)}
          >
            <UriImage
              uri={addressOf(picture)}
              style={[styles.tile, { width: size, height: size }, imageStyle]}
            />
          </Pressable>
          {!isDisabled && (
            <Touchable
              // The next photo's takes its place, and is another one.
              key={addressOf(picture)}
              accessibilityLabel={`Remove photo ${index + 1}`}
              onPress={() => remove(picture)}
              style={styles.remove}
            >
              <View style={styles.circle}>
                <XCircleIcon size={24} color={COLOR_BLACK_800} />
              </View>
            </Touchable>
          )}
        </View>
      ))}
      {canAdd &&
        Array.from({ length: places }, (_, index) => (
          <View key={index} style={[styles.place, styles.placeWithCross]}>
            <AddPhotoTile
              of={of}
              index={index}
              onPress={() => setIsSheetOpen(true)}
              style={[{ width: size, height: size }, placeholderImageStyle]}
            >
              {placeholder}
            </AddPhotoTile>
          </View>
        ))}
      {canAdd && (
        <PhotoSheet
          isVisible={isSheetOpen}
          onClose={() => setIsSheetOpen(false)}
          onPhoto={add}
          of={of}
          size={width}
          height={height}
        />
      )}
      <ImagesGallery
        images={pictures.map((picture, id) => ({ id, image: addressOf(picture) }))}
        isModalOpen={isGalleryOpen}
        onCloseModal={() => setIsGalleryOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  place: { paddingTop: 10, paddingRight: 10 },
  /** The cross takes presses above the picture, too: the middle of a small one has to open it. */
  placeWithCross: { paddingTop: 20 },
  tile: { borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_300 },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  circle: { borderRadius: 12, backgroundColor: COLOR_BASE_WHITE },
});
