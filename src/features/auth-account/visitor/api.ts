import { ApiService } from '@/core/api/ApiService';
import type { VisitorAddress } from '@/features/door-access/records';

/** Has a code sent to the visitor's e-mail address. */
export const loginVisitorApp = (body: { email: string }) =>
  ApiService.post('/client/guest/code', body);

export const verifyVisitorAppCode = (body: { email: string; code: string }) =>
  ApiService.post<{ token: string; data: VisitorAddress }>('/client/guest/verify', body);
