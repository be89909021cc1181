import { useEffect, useRef } from 'react';
import { Keyboard, type TextInputChangeEvent, type TextInputProps } from 'react-native';
import { caretOf } from '@/components/forms/caret';
import { showMessage } from '@/core/flashMessage';
import { NO_NUMBER, readBarcode } from './data/trackingNumbers';

/** Nobody types so many letters in a row in so many milliseconds each. */
const SHORTEST = 8;
const PACE = 70;
/** After so long a pause it is done. */
const PAUSE = 200;

type Found = { trackingNumber: string; carrier?: string };
type PackageForm = { setValues: (found: Found) => void };

/**
 * A hand-held scanner types what it reads into the field of the number, letter by letter. That takes the
 * place of what stood there, and is read as the camera's codes are.
 *
 *   const scanner = useHandScanner(form);
 *   <FormField form={form} name="trackingNumber" {...scanner.field} />
 */
export function useHandScanner(
  { setValues }: PackageForm,
  takeCode: (found: Found) => void = setValues,
) {
  const run = useRef({ before: '', behind: '', letters: 0, begin: 0, end: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Whether the text still grows faster than anybody types. */
  const isAtWork = () => {
    const { letters, begin, end } = run.current;
    return letters > 1 && (end - begin) / letters < PACE;
  };

  const follow = (event: TextInputChangeEvent) => {
    const { text } = event.nativeEvent;
    const now = performance.now();
    if (now - run.current.end > PAUSE) {
      const caret = caretOf(event) ?? text.length;
      const [before, behind] = [text.slice(0, Math.max(caret - 1, 0)), text.slice(caret)];
      run.current = { before, behind, letters: 0, begin: now, end: now };
    }
    run.current.end = now;
    run.current.letters += 1;

    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const { before, behind } = run.current;
      const code = text.slice(before.length, text.length - behind.length);
      if (code.length < SHORTEST || !isAtWork()) return;
      const found = readBarcode(code);
      if (found) takeCode(found);
      else {
        setValues({ trackingNumber: before + behind });
        showMessage({ type: 'warning', message: NO_NUMBER });
      }
    }, PAUSE);
  };

  /** Most scanners end with the return key. It may have been the wrong code: the next one goes there, too. */
  const endLine = () => {
    if (performance.now() - run.current.end > PAUSE) Keyboard.dismiss();
  };

  return {
    isAtWork,
    field: {
      onChange: follow,
      onSubmitEditing: endLine,
      submitBehavior: 'submit',
      // The same for browsers.
      blurOnSubmit: false,
    } satisfies TextInputProps,
  };
}
