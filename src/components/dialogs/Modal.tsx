import { use, useEffect, useEffectEvent, useState } from 'react';
import { Layer } from '../overlay/Layer';
import { HeldContext, useIsHeld } from '../overlay/held';
import { LeavingContext, Sheet, type SheetProps } from '../overlay/Sheet';

type ModalProps = SheetProps & {
  isVisible: boolean;
  /** Its action is running: for a while nothing closes it, see `useIsHeld`. */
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
  const isVisible = isWanted && !use(LeavingContext);
  const [isOpen, setIsOpen] = useState(isVisible);
  const [closings, setClosings] = useState(0);
  const isHeld = useIsHeld(isBusy);
  const sheet: SheetProps = { swipeDirection: 'down', ...given, ...(isHeld && HELD) };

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
    <Layer isLeaving={!isVisible}>
      <Sheet {...sheet} isVisible={isVisible} onLeft={close}>
        <HeldContext value={isHeld}>{children}</HeldContext>
      </Sheet>
    </Layer>
  );
}
