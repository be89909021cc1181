import { ApiService } from '@/core/api/ApiService';
import { linkSegment } from '@/core/links/linkSegment';

/** A typed address as one segment of a path. What such a segment may carry goes as it was typed. */
const typedSegment = (email: string) => linkSegment(email.replaceAll('%', '%25'));

/** The server e-mails a link that leads to the form for a new password. */
export const sendRecoveryEmail = (email: string) =>
  ApiService.get(`/password/${typedSegment(email)}`);

/** The server e-mails the link that activates the account once more. */
export const sendActivationEmail = (email: string) =>
  ApiService.get(`/activation/resend/${typedSegment(email)}`);

/** The e-mail address comes from the link and is a segment of a path already. */
export const changePassword = (email: string, body: { hash: string; password: string }) =>
  ApiService.put(`/password/${linkSegment(email)}`, body);

/** Answers with the new record; its building says whether the management approves new accounts. */
export const createUser = (form: FormData) =>
  ApiService.post<{ buildingId?: { manualApproval?: boolean } }>('/client', form);
