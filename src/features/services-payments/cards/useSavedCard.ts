import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { updateUserCreditCardWithToken } from '@/core/session/actions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';

/** The resident's card, and whether another one is being entered in its place. */
export function useSavedCard() {
  const dispatch = useAppDispatch();
  const cardData = useAppSelector(selectCreditCardData);
  // A card that arrives later must not take away what is being typed.
  const [isEditing, setIsEditing] = useState(!cardData);

  const save = async (token: string) => {
    await dispatch(updateUserCreditCardWithToken(token));
    setIsEditing(false);
    showMessage({ type: 'success', message: 'The card was successfully updated.' });
  };
  return { cardData, isEditMode: isEditing || !cardData, handleEdit: setIsEditing, save };
}
