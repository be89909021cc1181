import { ApiService } from '@/core/api/ApiService';
import { config } from '@/core/config';
import { cloud } from '../cloud';

const PRE_AUTH_USER = 'VpjcxwtZepgfyqZawqbm_SrblsjfwtxdVfdgVcyf';

const client = cloud(() => config.DORMAKABA_OATH_API_URL);
const ask = async <Answer>(call: string, body: object) => {
  const secret = btoa(`${PRE_AUTH_USER}:${config.DORMAKABA_PREAUTH_PASSWORD}`);
  const headers = { Authorization: `Basic ${secret}` };
  return (await client().post<Answer>(`public/mobileappserver/${call}`, body, { headers })).data;
};

/** With it a phone is registered for the person's keys. */
export const getDormakabaPreAuthToken = async (publicRegistrationId: string) => {
  const answer = await ask<{ prepareCustomRegistrationResponse: { token: string } }>(
    'PrepareCustomRegistration',
    { prepareCustomRegistrationRequest: { publicRegistrationId } },
  );
  return answer.prepareCustomRegistrationResponse.token;
};

/** Whether the person has registered a phone, this one or another. */
export const checkDormakabaPreAuthToken = async (publicRegistrationId: string) => {
  const request = { publicRegistrationId, mobileAppId: config.DORMAKABA_APP_ID };
  const answer = await ask<{ isMobileDeviceEligibleResponse: { isEligible: boolean } }>(
    'IsMobileDeviceEligible',
    { isMobileDeviceEligibleRequest: request },
  );
  return answer.isMobileDeviceEligibleResponse.isEligible;
};

/** Whether it is this phone. With `override` it is from now on. */
export const checkRegisteredAppInstanceId = async (deviceId: string, override: boolean) =>
  (
    await ApiService.post<{ deviceFound?: boolean }>('/dormakaba/check-user-device', {
      deviceId,
      override,
    })
  ).data.deviceFound;
