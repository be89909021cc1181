import { useState } from 'react';
import { RequestFailure } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { providePromocode } from '../../data/reservationsApi';

/** A promo code or gift card. Once it counts, it stays. */
export function usePromoCode() {
  const [code, setCode] = useState('');
  const [discount, setDiscount] = useState(0);
  const [isInvalid, setIsInvalid] = useState(false);

  const { submit, isSubmitting } = useSubmit(async () => {
    setIsInvalid(false);
    if (!code) return setIsInvalid(true);
    try {
      const { data } = await providePromocode(code);
      const amount = Number(data?.amount) || 0;
      setDiscount(amount);
      setIsInvalid(amount <= 0);
    } catch (failure) {
      // Without an answer nobody knows whether the code is good.
      if (!(failure instanceof RequestFailure) || failure.outcome !== 'refused') throw failure;
      setIsInvalid(true);
    }
  });

  return {
    code,
    /** Pasted from an e-mail, it brings blanks along. */
    change: (text: string) => setCode(text.trim()),
    discount,
    isInvalid,
    isChecking: isSubmitting,
    apply: submit,
  };
}

export type PromoCode = ReturnType<typeof usePromoCode>;
