import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { useLatest } from '@/core/requests/useRequest';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { checkPromoCode, type PromoCodeCheck } from '../api';

type Check = { code: string; isInvalid: boolean; price?: number; hasFailed?: boolean };

const isRefused = ({ errors }: PromoCodeCheck) =>
  Boolean(errors?.some(({ type }) => type === 'Promo code'));

/** A promo code and what its own check says: that of an earlier text never counts for it. */
export function usePromoCode(skuId: number) {
  const [code, setCode] = useState('');
  const [check, setCheck] = useState<Check>();
  const run = useLatest();

  const change = (text: string) => {
    setCode(text);
    void run(
      async () => (text ? checkPromoCode(skuId, undefined, text) : null),
      (answer) => {
        if (!answer) return;
        setCheck({ code: text, isInvalid: isRefused(answer.data), price: answer.data.price });
      },
      () => {
        setCheck({ code: text, isInvalid: false, hasFailed: true });
        showMessage({ type: 'warning', message: NOTIFICATIONS.WARNING });
      },
    );
  };

  const own = check?.code === code ? check : undefined;
  return {
    code,
    change,
    isInvalid: own?.isInvalid ?? false,
    /** Nobody knows whether the code is good. */
    hasFailed: own?.hasFailed ?? false,
    checkAgain: () => change(code),
    /** What the package costs with the code; nothing while that isn't known. */
    reducedPrice: code && !own?.isInvalid ? own?.price : undefined,
  };
}
