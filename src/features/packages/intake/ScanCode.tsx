import { useRef } from 'react';
import { leave, type ScreenProps } from '@/core/navigation';
import { CodeCamera } from './CodeCamera';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ScanCode: {
      /** Gets the text of the code, once. */
      onGoBack?: (code: string) => void;
      /** Whether a code is one of those looked for. Without it, the first one with a text is. */
      isWanted?: (code: string) => boolean;
    };
  }
}

/** Reads a barcode or a QR code for the screen that has opened it. */
export function ScanCode({ navigation, route }: ScreenProps<'ScanCode'>) {
  const hasRead = useRef(false);

  const takeCode = (code: string) => {
    if (hasRead.current) return true;
    const { onGoBack, isWanted = (text) => text.trim() !== '' } = route.params;
    if (!isWanted(code)) return false;
    hasRead.current = true;
    onGoBack?.(code);
    leave(navigation);
    return true;
  };

  return <CodeCamera onCode={takeCode} />;
}
