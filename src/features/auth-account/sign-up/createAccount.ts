import { RequestFailure } from '@/core/requests/failures';
import { createFormData } from '@/core/utils/formData';
import { decodePhoneMask } from '@/core/utils/phone';
import { createUser, sendActivationEmail } from '../api';
import { signUpDraft, type NewAccount } from './draft';
import type { SignUpValues } from './forms';

/** Addresses that may have an account since they were sent, although nobody has seen the answer. */
const asked = new Set<string>();

const areSame = (one: SignUpValues, other: SignUpValues) =>
  Object.entries(one).every(([name, value]) => value === other[name as keyof SignUpValues]);

/**
 * Sends what the three steps have collected. Somebody who steps back, changes nothing and sends again
 * gets the same account.
 */
export function createAccount(values: SignUpValues) {
  const { sent } = signUpDraft;
  if (sent && areSame(sent.values, values)) return sent.account;
  const attempt = { values, account: send(values) };
  signUpDraft.sent = attempt;
  attempt.account.catch(() => {
    if (signUpDraft.sent === attempt) signUpDraft.sent = null;
  });
  return attempt.account;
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
  const isRepeated = asked.has(email);
  asked.add(email);
  try {
    const { data } = await createUser(createFormData(request));
    return { email, manualApproval: data?.buildingId?.manualApproval };
  } catch (failure) {
    const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
    if (!isRefused) throw failure;
    // The first attempt has made the account. Who activates it stood in the answer that was lost.
    if (isRepeated && (await isWaiting(email))) return { email, manualApproval: null };
    asked.delete(email);
    throw failure;
  }
}

/** Only an account that waits for its activation gets another e-mail for it. */
const isWaiting = (email: string) =>
  sendActivationEmail(email).then(
    () => true,
    () => false,
  );
