import { RequestFailure } from '@/core/requests/failures';
import { createFormData } from '@/core/utils/formData';
import { decodePhoneMask } from '@/core/utils/phone';
import { createUser, sendActivationEmail } from '../api';
import type { SignUpValues } from './forms';

type NewAccount = { email: string; manualApproval?: boolean };

/** Somebody who steps back, changes nothing and sends again waits for the same account. */
const attempts = new WeakMap<SignUpValues, Promise<NewAccount>>();

/** Addresses that may have an account since they were sent, although nobody has seen the answer. */
const sent = new Set<string>();

/** Sends what the three steps have collected. */
export function createAccount(values: SignUpValues) {
  const known = attempts.get(values);
  if (known) return known;
  const account = send(values);
  attempts.set(values, account);
  account.catch(() => attempts.delete(values));
  return account;
}

async function send(values: SignUpValues): Promise<NewAccount> {
  const { email } = values;
  const request = {
    street: values.address,
    zipCode: Number(values.zipCode),
    newsletter: true,
    notification: true,
    fromFacebook: false,
    email,
    firstName: values.firstName,
    password: values.password,
    lastName: values.lastName,
    apartment: values.apartment,
    code: Number(values.code),
    phone: decodePhoneMask(values.phone),
    avatar: values.avatar ?? undefined,
  };
  const isRepeated = sent.has(email);
  sent.add(email);
  try {
    const { data } = await createUser(createFormData(request));
    return { email, manualApproval: data?.buildingId?.manualApproval };
  } catch (failure) {
    const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
    if (!isRefused) throw failure;
    // The first attempt has made the account, which only waits for its activation.
    if (isRepeated && (await isWaiting(email))) return { email };
    sent.delete(email);
    throw failure;
  }
}

/** Only an account that waits for its activation gets another e-mail for it. */
const isWaiting = (email: string) =>
  sendActivationEmail(email).then(
    () => true,
    () => false,
  );
