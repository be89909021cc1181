import { useState } from 'react';
import { useForm } from '@/core/forms/useForm';
import { RequestFailure } from '@/core/requests/failures';
import { providePromocode } from '../../data/reservationsApi';

const INVALID = 'Invalid promo code / gift card';

/** A promo code or gift card. Once it counts, it stays. */
export function usePromoCode() {
  const [discount, setDiscount] = useState(0);
  const [error, setError] = useState('');

  const form = useForm({
    initialValues: { code: '' },
    onChange: () => setError(''),
    onSubmit: async (values) => {
      const code = values.code.trim();
      if (!code) return setError(INVALID);
      try {
        const { data } = await providePromocode(code);
        const amount = Math.max(Number(data?.amount) || 0, 0);
        setDiscount(amount);
        setError(amount > 0 ? '' : INVALID);
      } catch (failure) {
        // Without an answer nobody knows whether the code is good.
        if (!(failure instanceof RequestFailure) || failure.outcome !== 'refused') throw failure;
        setError(INVALID);
      }
    },
  });

  return { form, code: form.values.code.trim(), discount, error, isChecking: form.isSubmitting };
}

export type PromoCode = ReturnType<typeof usePromoCode>;
