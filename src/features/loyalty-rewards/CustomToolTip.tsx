import { useLayoutEffect, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_500, RADIUS } from '@/components/theme/tokens';

type Props = {
  actionDescription?: string;
  customToolTipVisible: boolean;
  onClose: () => void;
  children?: ReactNode;
  /** The caller draws what the bubble belongs to beside it. */
  disableChildren?: boolean;
  position?: 'top' | 'bottom';
};

const WIDTH = 180;
const SPACE = 8;
/** What a few lines need. */
const HEIGHT = 100;

/** A small dark bubble with an explanation. A tap anywhere closes it. */
export function CustomToolTip({
  actionDescription,
  customToolTipVisible,
  onClose,
  children,
  disableChildren = false,
  position = 'bottom',
}: Props) {
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const [place, setPlace] = useState<object>();
  const screen = useWindowDimensions();

  useLayoutEffect(() => {
    if (!customToolTipVisible) return;
    anchor.current?.measureInWindow((x, y, width, height) => {
      const left = Math.min(
        Math.max(x + width / 2 - WIDTH / 2, SPACE),
        screen.width - WIDTH - SPACE,
      );
      const isAtFoot = screen.height - y - height < HEIGHT;
      setPlace(
        position === 'top' || isAtFoot
          ? { left, bottom: screen.height - y + SPACE }
          : { left, top: y + height + SPACE },
      );
    });
  }, [customToolTipVisible, position, screen.width, screen.height]);

  return (
    <>
      <View ref={anchor} collapsable={false} style={disableChildren && styles.anchor}>
        {disableChildren ? null : children}
      </View>
      <Modal
        isVisible={customToolTipVisible && Boolean(place)}
        onBackdropPress={onClose}
        swipeDirection={null}
        backdropOpacity={0}
        accessibilityLabel="Explanation"
        contentContainerStyle={[styles.bubble, place]}
      >
        <Text style={styles.text}>{actionDescription}</Text>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  /** As large as the caller's own drawing, without covering it. */
  anchor: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  bubble: {
    position: 'absolute',
    maxWidth: WIDTH,
    marginHorizontal: 0,
    padding: 12,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BLACK_800,
  },
  text: { color: COLOR_GREY_500, fontSize: 14, fontWeight: '500' },
});
