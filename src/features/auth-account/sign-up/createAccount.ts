import { createFormData } from '@/core/utils/formData';
import { decodePhoneMask } from '@/core/utils/phone';
import { createUser } from '../api';
import type { SignUpValues } from './forms';

/**
 * Sends what the three steps have collected. Resolves with whether the building's management has to
 * approve the account first.
 */
export async function createAccount(values: SignUpValues) {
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
  const { data } = await createUser(createFormData(request));
  return data?.buildingId?.manualApproval;
}
