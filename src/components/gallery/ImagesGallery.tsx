/*
 * Draws a full-screen dialog of pictures on a layer, with a close button, a swipeable carousel and
 * a row of dots. One index, kept in the inner component, drives both the carousel and the dots;
 * swipes, dot presses and the arrows on the web write back to it. The outer component mounts the
 * inner one only while the modal is open, so each opening begins with fresh state. Whether it is
 * open stays with the caller, who hears of a wish to close through onCloseModal.
 */
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onBackAction } from '../overlay/backAction';
import { takeFocus } from '../overlay/focus';
import { Layer } from '../overlay/Layer';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '../theme/tokens';
import { Touchable } from '../Touchable';
import { PictureView } from '../viewers/PictureView';
import { Carousel } from './Carousel';
import { Pagination } from './Pagination';

export { Carousel as AnyCarousel, Pagination as AnyPagination };

type Props = {
  images: { id: number | string; image: string }[];
  isModalOpen: boolean;
  onCloseModal: () => void;
};

/** Pictures over the whole screen, one at a time. It opens at the first. */
export const ImagesGallery = ({ isModalOpen, ...gallery }: Props) =>
  isModalOpen ? (
    <Layer>
      <Gallery {...gallery} />
    </Layer>
  ) : null;

function Gallery({ images, onCloseModal }: Omit<Props, 'isModalOpen'>) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const [index, setIndex] = useState(0);
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();

  // Reads the current onCloseModal when it runs, so the effect below can subscribe once and still
  // reach the newest callback.
  const close = useEffectEvent(() => onCloseModal());
  // Runs once for each mounting. What onBackAction returns is handed to React as the cleanup, so
  // it runs when the gallery goes away.
  useEffect(() => {
    takeFocus(frame.current);
    return onBackAction(() => close());
  }, []);

  // Adding the length before taking the remainder keeps a step back from going negative: with 3
  // pictures, from 0 by -1 gives (0 - 1 + 3) % 3 = 2. The arrows are drawn only for more than one
  // picture, so the divisor isn't zero.
  const turn = (step: number) => setIndex((index + step + images.length) % images.length);

  return (
    <View
      ref={frame}
      role="dialog"
      aria-modal
      aria-label="Pictures"
      tabIndex={-1}
      onAccessibilityEscape={onCloseModal}
      style={[
        styles.screen,
        { paddingTop: Math.max(50, insets.top), paddingBottom: insets.bottom },
      ]}
    >
      <Touchable accessibilityLabel="Close" onPress={onCloseModal} style={styles.close}>
        <XIcon size={40} color={COLOR_BASE_WHITE} />
      </Touchable>
      <Carousel
        data={images}
        index={index}
        onSnapToItem={setIndex}
        itemWidth={width}
        renderItem={({ image }) => <PictureView uri={image} isDark />}
      />
      <View style={styles.foot}>
        {/* A mouse has no swipe that people would think of. */}
        {Platform.OS === 'web' && images.length > 1 && (
          <Turn label="Previous picture" Icon={CaretLeftIcon} onPress={() => turn(-1)} />
        )}
        <View style={styles.dots}>
          <Pagination count={images.length} index={index} onPress={setIndex} />
        </View>
        {Platform.OS === 'web' && images.length > 1 && (
          <Turn label="Next picture" Icon={CaretRightIcon} onPress={() => turn(1)} />
        )}
      </View>
    </View>
  );
}

type TurnProps = { label: string; Icon: typeof CaretLeftIcon; onPress: () => void };

const Turn = ({ label, Icon, onPress }: TurnProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.turn}>
    <Icon size={28} color={COLOR_BASE_WHITE} />
  </Touchable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_BLACK },
  close: { alignSelf: 'flex-start', marginTop: -4, marginLeft: 8, marginBottom: 8, padding: 4 },
  foot: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  dots: { flex: 1 },
  turn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
