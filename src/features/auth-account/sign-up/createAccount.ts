import { endsWithin } from '@/core/requests/endsWithin';
import { createFormData } from '@/core/utils/formData';
import { decodePhoneMask } from '@/core/utils/phone';
import { createUser } from '../api';
import type { SignUpValues } from './forms';

type NewAccount = { email: string; manualApproval?: boolean };

/** Uploads may take longer, but this photo is a small one. */
const LIMIT = 60_000;

let underWay: Promise<NewAccount> | undefined;

/**
 * Sends what the three steps have collected, one account at a time: somebody who takes a step back
 * meanwhile and sends again waits for the same outcome.
 */
export function createAccount(values: SignUpValues) {
  underWay ??= send(values).finally(() => {
    underWay = undefined;
  });
  return underWay;
}

async function send(values: SignUpValues): Promise<NewAccount> {
  const request = {
    street: values.address,
    zipCode: Number(values.zipCode),
    newsletter: true,
    notification: true,
    fromFacebook: false,
    email: values.email,
    firstName: values.firstName,
    password: values.password,
    lastName: values.lastName,
    apartment: values.apartment,
    code: Number(values.code),
    phone: decodePhoneMask(values.phone),
    avatar: values.avatar ?? undefined,
  };
  const { data } = await endsWithin(LIMIT, createUser(createFormData(request)));
  return { email: values.email, manualApproval: data?.buildingId?.manualApproval };
}
