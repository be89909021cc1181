import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { watchSession, useAppDispatch } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { GuestRecord } from '@/features/guest-access/records';
import { updateGuest } from '@/features/guest-access/state/guests';
import { isWholePhone, phoneNumber, phoneText } from './phoneText';

/** A guest's phone. It is saved as soon as somebody leaves its field, also by leaving the screen. */
export function usePhoneField(guest: GuestRecord) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [text, setText] = useState(() => phoneText(guest.phone));
  /** What the server has been sent last; after a failure the same is sent again. */
  const sent = useRef(text);

  const save = async () => {
    if (text === sent.current) return;
    if (!isWholePhone(text)) {
      showMessage({ type: 'warning', message: 'Invalid phone number format' });
      return;
    }
    const before = sent.current;
    sent.current = text;
    const isSameSession = watchSession();
    try {
      const body = createFormData({ ...guest, phone: phoneNumber(text) });
      await dispatch(updateGuest(body, guest.id));
    } catch (failure) {
      if (sent.current === text) sent.current = before;
      if (isSameSession()) showMessage({ type: 'warning', message: failureText(failure) });
    }
  };

  // A field that goes with its screen isn't left by itself.
  const saveOnLeaving = useEffectEvent(() => void save());
  useEffect(() => {
    const removers = (['beforeRemove', 'blur'] as const).map((event) =>
      navigation.addListener(event, () => saveOnLeaving()),
    );
    return () => removers.forEach((remove) => remove());
  }, [navigation]);

  const change = (typed: string) => {
    // A warning speaks of the number that stood there before.
    hideMessage();
    setText(phoneText(typed));
  };

  return { text, change, save };
}
