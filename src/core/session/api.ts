import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import type { Answer } from '@/core/api/HttpClient';
import { listOf } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type {
  CardSummary,
  NotificationSettings,
  PaymentMethods,
  UserRecord,
  UserRole,
} from './records';

/** What a profile form sends: the changed fields, or a form body when a picture is among them. */
export type ProfileEdit = FormData | Record<string, unknown>;

export const getSession = (credentials: string) =>
  expectRecord(
    ApiService.post<{ token: string; role: UserRole }>('/session', credentials, {
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    }),
    'token',
  );

/** Without the buildings and the people of the household that have been deleted since. */
async function recordOf(request: Promise<Answer<UserRecord>>) {
  const answer = await expectRecord(request, 'user');
  const buildingIds = listOf(answer.data.buildingIds);
  const householdMembers = listOf(answer.data.householdMembers).filter(({ user }) => user);
  return { ...answer, data: { ...answer.data, buildingIds, householdMembers } };
}

/** The record of the active session or, with a token, of one that isn't active yet. */
export const getUserData = (role: string, token?: string) =>
  recordOf(
    ApiService.get<UserRecord>(path`/${role.toLowerCase()}`, { headers: token ? { token } : {} }),
  );

const update = (address: string, body: ProfileEdit) =>
  changes(null, recordOf(ApiService.put<UserRecord>(address, body)));

export const updateUserData = (body: ProfileEdit, id: number) => update(path`/client/${id}`, body);

export const updatePropertyManager = (body: ProfileEdit, id: number) =>
  update(path`/propertyManager/${id}`, body);

export const updateShiftManager = (body: ProfileEdit, id: number) =>
  update(path`/shiftManager/${id}`, body);

export const updateStaff = (body: ProfileEdit, id: number) => update(path`/staff/${id}`, body);

export const deleteUser = (id: number) => changes(null, ApiService.delete(path`/client/${id}`));

/** Whoever has none gets an empty answer, in one form or another. */
export async function getCreditCard() {
  const { data } = await ApiService.get<CardSummary | null>('/creditcard');
  return data?.id ? data : null;
}

export const postCreditCard = (body: { token: string }) =>
  changes(null, ApiService.post('/creditcard', { token: body.token }));

export const getUserStatus = (email: string) =>
  ApiService.post<{ isNotFound: boolean; isDeactivated: boolean }>('/user/status', { email });

export const checkCommunityCode = (code: string) => ApiService.post('/building/code', { code });

export const getUserPaymentMethods = () => ApiService.get<PaymentMethods>('/everyware/client');

export const getNotificationsSettings = (id: number | string) =>
  ApiService.get<NotificationSettings>(path`client/${id}/mails`);

export const updateNotificationsSettings = (id: number | string, body: NotificationSettings) =>
  changes(null, ApiService.put(path`client/${id}/mails`, body));

export const sendVerificationCode = (phoneNumber: string) =>
  ApiService.post('/twilio-sms/verify-send-sms', { phoneNumber });

export const verifyPhoneNumber = (phoneNumber: string, code: string) =>
  ApiService.post('/twilio-sms/verify-phone', { phoneNumber, code });
