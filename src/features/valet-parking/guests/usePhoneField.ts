import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { GuestRecord } from '@/features/guest-access/records';
import { fetchGuest, updateGuest } from '@/features/guest-access/state/guests';
import { isWholePhone, phoneNumber, phoneText } from './phoneText';

const withPhone = (guest: GuestRecord, phone = phoneText(guest.phone)) => ({ ...guest, phone });

/** A guest's phone. It is saved as soon as somebody leaves its field, also by leaving the screen. */
export function usePhoneField(guest: GuestRecord) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const saveOver = useSaveOver<ReturnType<typeof withPhone>>();
  const [text, setText] = useState(() => phoneText(guest.phone));
  const saved = useRef(text);
  /** The field may be left again while the last number is still on its way. */
  const wanted = useRef(text);

  const { submit } = useSubmit(async () => {
    while (saved.current !== wanted.current) {
      const phone = wanted.current;
      await saveOver({
        shown: withPhone(guest, saved.current),
        wanted: withPhone(guest, phone),
        read: async () => withPhone(await dispatch(fetchGuest(guest.id))),
        send: (newest) => {
          const body = createFormData({ ...newest, phone: phoneNumber(newest.phone) });
          return dispatch(updateGuest(body, guest.id));
        },
      });
      saved.current = phone;
    }
  });
  const save = () => {
    if (text === saved.current && text === wanted.current) return;
    if (!isWholePhone(text)) {
      showMessage({ type: 'warning', message: 'Invalid phone number format' });
      return;
    }
    wanted.current = text;
    void submit();
  };

  // A field that goes with its screen isn't left by itself.
  const saveOnLeaving = useEffectEvent(() => save());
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
