import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { useLatest } from '@/core/requests/useLatest';
import { loadText } from '@/core/utils/loadText';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { checkPromoCode, isCodeRefused } from '../api';

type Check = { isInvalid?: boolean; price?: number; hasFailed?: boolean };

/** A promo code and what its own check says: that of an earlier text never counts for it. */
export function usePromoCode(skuId: number) {
  const [text, setText] = useState('');
  const [check, setCheck] = useState<Check>();
  const run = useLatest();
  // A pasted code may have blanks around it.
  const code = text.trim();

  const change = (entry: string) => {
    setText(entry);
    setCheck(undefined);
    const entered = entry.trim();
    void run(
      async () => (entered ? checkPromoCode(skuId, undefined, entered) : null),
      (answer) =>
        answer && setCheck({ isInvalid: isCodeRefused(answer.data), price: answer.data.price }),
      (failure) => {
        setCheck({ hasFailed: true });
        const message = loadText(failureText(failure), NOTIFICATIONS.WARNING);
        showMessage({ type: 'warning', message });
      },
    );
  };

  return {
    text,
    code,
    change,
    isChecking: code !== '' && !check,
    isInvalid: check?.isInvalid ?? false,
    /** Nobody knows whether the code is good. */
    hasFailed: check?.hasFailed ?? false,
    checkAgain: () => change(code),
    /** What the package costs with the code; nothing while that isn't known. */
    reducedPrice: check?.isInvalid ? undefined : check?.price,
  };
}
