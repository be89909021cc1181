import { use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DialogContext } from '@/core/forms/awaitedPhotos';
import { ClosedContext, HoldContext, useHold } from '../overlay/held';
import { Layer } from '../overlay/Layer';
import { Sheet, type SheetProps } from '../overlay/Sheet';
import { Text } from '../Text';
import { COLOR_BLACK_600 } from '../theme/tokens';

type ModalProps = SheetProps & {
  isVisible: boolean;
  /** Its action is running: for a while nothing closes it, see `Hold`. */
  isBusy?: boolean;
  /** Runs once when the modal has gone. What follows a closing starts here. */
  onClosed?: () => void;
  /** The same as `onClosed`. */
  onDismiss?: () => void;
};

const HELD: SheetProps = {
  onBackdropPress: undefined,
  onBackButtonPress: undefined,
  onSwipeComplete: undefined,
};

/**
 * The one container of all dialogs, sheets and menus. It never hides itself: the caller clears
 * `isVisible` in its handlers.
 */
export function Modal({
  isVisible: isWanted,
  isBusy = false,
  onClosed,
  onDismiss,
  children,
  ...given
}: ModalProps) {
  const isVisible = isWanted && !use(ClosedContext);
  const [isOpen, setIsOpen] = useState(isVisible);
  const [closings, setClosings] = useState(0);
  const hold = useHold(isBusy);
  const sheet: SheetProps = { swipeDirection: 'down', ...given, ...(hold === 'held' && HELD) };

  if (isVisible && !isOpen) setIsOpen(true);

  const reportClosed = useEffectEvent(() => {
    onClosed?.();
    onDismiss?.();
  });
  useEffect(() => {
    if (closings) reportClosed();
  }, [closings]);

  if (!isOpen) return null;

  const close = () => {
    setIsOpen(false);
    setClosings(closings + 1);
  };
  return (
    <Layer isClosed={!isVisible}>
      <Sheet {...sheet} isVisible={isVisible} onLeft={close}>
        <HoldContext value={hold}>
          <DialogContext value={given.accessibilityLabel ?? 'Dialog'}>{children}</DialogContext>
          {hold === 'running' && (
            <Text accessibilityRole="alert" style={styles.running}>
              This takes longer than usual. You can close this: it goes on, and a message tells you
              how it ends.
            </Text>
          )}
        </HoldContext>
      </Sheet>
    </Layer>
  );
}

const styles = StyleSheet.create({
  running: { marginTop: 12, textAlign: 'center', color: COLOR_BLACK_600 },
});
