import { ApiService } from '@/core/api/ApiService';
import { linkSegment } from '@/core/links/linkSegment';
import { changes } from '@/core/requests/answers';
import { unlessDone, whenLost } from '@/core/requests/failures';
import { getSession } from '@/core/session/api';
import { signInBody } from '@/core/session/signInBody';

/** A typed address as one segment of a path. What such a segment may carry goes as it was typed. */
const typedSegment = (email: string) => linkSegment(email.replaceAll('%', '%25'));

const LOST =
  "We don't know whether the email was sent. Please look into your inbox before you try again.";

const askForEmail = (address: string) =>
  ApiService.get(address, { doesSomething: true }).catch(whenLost(LOST));

/** The server e-mails a link that leads to the form for a new password. */
export const sendRecoveryEmail = (email: string) => askForEmail(`/password/${typedSegment(email)}`);

/** The server e-mails the link that activates the account once more. */
export const sendActivationEmail = (email: string) =>
  askForEmail(`/activation/resend/${typedSegment(email)}`);

/**
 * The e-mail address comes from the link and is a segment of a path already. A link counts once, so
 * after a lost answer nobody can just try again: whom the new password lets in has it.
 */
export const changePassword = (email: string, body: { hash: string; password: string }) =>
  changes(null, ApiService.put(`/password/${linkSegment(email)}`, body)).catch(
    unlessDone(() => getSession(signInBody(decodeURIComponent(email), body.password))),
  );

/** Answers with the new record; its building says whether the management approves new accounts. */
export const createUser = (form: FormData) =>
  ApiService.post<{ buildingId?: { manualApproval?: boolean } }>('/client', form, {
    // The photo is small: what isn't there within half a minute won't come.
    timeout: 30_000,
  }).catch(whenLost("We don't know whether your account was created. Please try again."));
