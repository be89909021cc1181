import { useState } from 'react';
import { useForm } from '@/core/forms/useForm';
import { RequestFailure } from '@/core/requests/failures';
import { providePromocode } from '../../api/reservations';

const INVALID = 'Invalid promo code / gift card';
const UNCHECKED = 'The code could not be checked. Please try again.';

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
        const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
        setError(isRefused ? INVALID : UNCHECKED);
      }
    },
  });

  const typed = form.values.code.trim();
  return {
    form,
    discount,
    error,
    isChecking: form.isSubmitting,
    /** Without its discount in the total, a code would be used up for nothing. */
    code: discount > 0 ? typed : '',
    /** Typed, but not applied yet. */
    isWaiting: typed !== '' && discount === 0 && !error,
  };
}

export type PromoCode = ReturnType<typeof usePromoCode>;
