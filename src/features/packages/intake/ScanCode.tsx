import { useRef } from 'react';
import { leave, type ScreenProps } from '@/core/navigation';
import { CodeCamera } from './CodeCamera';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Gets the text of the code, once. */
    ScanCode: { onGoBack?: (code: string) => void };
  }
}

/** Reads a barcode or a QR code for the screen that has opened it. */
export function ScanCode({ navigation, route }: ScreenProps<'ScanCode'>) {
  const hasRead = useRef(false);

  const takeCode = (code: string) => {
    if (hasRead.current || !code.trim()) return;
    hasRead.current = true;
    route.params.onGoBack?.(code);
    leave(navigation);
  };

  return <CodeCamera onCode={takeCode} />;
}
