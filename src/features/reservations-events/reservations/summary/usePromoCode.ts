import { useRef, useState } from 'react';
import { useForm } from '@/core/forms/useForm';
import { RequestFailure } from '@/core/requests/failures';
import { providePromocode } from '../../api/reservations';

/** What has become of the text in the field. */
type Status = 'typed' | 'applied' | 'refused' | 'unchecked';
type Check = { status: Status; discount: number };

const TYPED: Check = { status: 'typed', discount: 0 };

export const PROMO_ERRORS: Partial<Record<Status, string>> = {
  refused: 'Invalid promo code / gift card',
  unchecked: 'The code could not be checked. Please try again, or remove it.',
};

async function check(code: string): Promise<Check> {
  try {
    const { data } = await providePromocode(code);
    const discount = Math.max(Number(data?.amount) || 0, 0);
    return { status: discount > 0 ? 'applied' : 'refused', discount };
  } catch (failure) {
    const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
    return { status: isRefused ? 'refused' : 'unchecked', discount: 0 };
  }
}

/** A promo code or gift card. Once it counts, it stays. */
export function usePromoCode() {
  const [{ status, discount }, setCheck] = useState(TYPED);
  const checked = useRef(TYPED);

  const form = useForm({
    initialValues: { code: '' },
    onChange: () => setCheck(TYPED),
    draft: null,
    onSubmit: async (values) => {
      const code = values.code.trim();
      checked.current = code ? await check(code) : { ...TYPED, status: 'refused' };
      setCheck(checked.current);
    },
  });

  const code = form.values.code.trim();
  return {
    form,
    code,
    status,
    discount,
    isChecking: form.isSubmitting,
    /** Nobody knows yet what it is worth. */
    isWaiting: code !== '' && (status === 'typed' || status === 'unchecked'),
    async apply() {
      await form.handleSubmit();
      return checked.current.status;
    },
    /** It may have been used elsewhere since it was applied. Gives what it is worth by now. */
    async lookAgain() {
      const newest = status === 'applied' ? await check(code) : null;
      if (!newest || newest.status === 'unchecked') return discount;
      setCheck(newest);
      return newest.discount;
    },
  };
}

export type PromoCode = ReturnType<typeof usePromoCode>;
