import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { BuildingFeedFlags } from '@/core/building/state';
import { isInDoubt, RequestFailure } from '@/core/requests/failures';
import type { UserRecord } from '@/core/session/records';
import type { AppDispatch } from '@/core/store';
import type { KeylessProviderKey } from '../api';
import type { KeylessAccessState, NamedLock } from '../records';

/** All that a vendor needs to know of the person, the building and what is held so far. */
export type Situation = {
  keyless: KeylessAccessState;
  building: BuildingFeedFlags;
  buildingId: number | null;
  user: UserRecord | null;
};

export type Door = { id: string | number; name: string };
export const toDoors = (locks: NamedLock[]): Door[] =>
  locks.map(({ uuid, name }) => ({ id: uuid, name }));

/** What the login window shows for a vendor: without fields and buttons, that it takes a while. */
export type Question = {
  title?: string;
  description?: string;
  fields?: { placeholder: string; isSecret?: boolean; isEmail?: boolean }[];
  /** The button that agrees, in place of a form's. */
  approval?: string;
};

export const WAIT = 'Stay with us, data is uploading!';
export const EMAIL_AND_PASSWORD = [
  { placeholder: 'Email', isEmail: true },
  { placeholder: 'Password', isSecret: true },
];

export const AUTHORIZATION_CODE = [{ placeholder: 'Authorization Code', isSecret: true }];

/**
 * One login, restore, sign-out, opening or reload. It counts as long as the same person is signed in,
 * here and at the vendor: what comes later reaches nobody.
 */
export type Run = {
  /** Whether the person has pressed something. Otherwise a kept login is taken up again. */
  isRestore: boolean;
  /** As it is now, not as it was when the run began. */
  situation: () => Situation;
  dispatch: AppDispatch;
  /** Every answer and every pause goes through here. When the run no longer counts, it ends here. */
  wait: <Answer>(answer: Promise<Answer>) => Promise<Answer>;
  pause: (milliseconds: number) => Promise<void>;
  tell: (type: 'success' | 'warning' | 'info', message: string) => void;
  /**
   * Keeps the login for the next start of the app, with the access token that came with it. `spent` is
   * the token that was renewed: then it also counts when nobody waits for it any more.
   */
  keep: (token: string, more?: { accessToken?: string; spent?: string }) => Promise<void>;
  /** Asks in the login window and gives the fields' values. Ends the run when that is closed. */
  ask: (question: Question) => Promise<string[]>;
  /** For doors that come after the login. An empty list waits for them, and nothing else does. */
  goOn: (work: Promise<unknown>) => void;
  /** Says in the login window, where it is still open, what is going on. */
  show: (description: string) => void;
};

/** A failure whose text is for the person to read. The `cause` tells what the server had said. */
export class Refusal extends Error {}

/** Too slow, or asked too often: the same request may be taken later. */
const LATER = [408, 429];

/** The vendor no longer takes the login with which somebody is signed in. */
export class LoginEnded extends Refusal {}
export const endedLogin = (vendor: string) =>
  `Your ${vendor} login has expired. Please log in again.`;

/** The vendor has said no to a login. Whoever only couldn't answer may take it again later. */
export function isTurnedDown(failure: unknown): boolean {
  if (failure instanceof Refusal) return isTurnedDown(failure.cause);
  const status = failure instanceof RequestFailure ? failure.status : undefined;
  return status !== undefined && status >= 400 && status < 500 && !LATER.includes(status);
}

/** Words for a refusal. Whoever only got no answer reads that instead. */
export const whenTurnedDown =
  (text: string) =>
  (cause: unknown): never => {
    throw isTurnedDown(cause) ? new Refusal(text, { cause }) : cause;
  };

export type Vendor = {
  /** As the login window lists it. */
  name: string;
  logo: ImageSourcePropType;
  /** Its places: among the logos beside the login, in the login window's list, and among the doors. */
  places: { logo: number; login: number; doors: number };
  /** Whether this person may use it in this building and on this phone. */
  isOffered: (situation: Situation) => boolean;
  /** Where the login window has rules of its own. */
  isListed?: (situation: Situation) => boolean;
  /** Whether this version has the settings and the native module for it. Without it: always. */
  isInstalled?: () => boolean;
  /** What the vendor has signed the person in with; its change is a new login. */
  marker: (situation: Situation) => unknown;
  doors: (situation: Situation) => Door[];
  /** What the button on a door's card says. */
  button: 'OPEN LOCK' | 'OPEN' | 'USE KEY' | 'OPEN DOOR';
  /** Said in the list when somebody is signed in and has no doors; otherwise the vendor is left out. */
  emptyText?: string;

  /** The name of its login on the server. */
  keptAs?: KeylessProviderKey;
  /** Whether the server keeps it also after a sign-out, or when the vendor no longer takes it. */
  staysKept?: (after: 'logout' | 'refusal', situation: Situation) => boolean;

  /** Whether the login window stays open for questions. Others close it and go on by themselves. */
  asks?: boolean;
  /** Rejects when the person isn't signed in. */
  login: (run: Run) => Promise<unknown>;
  /** What is said when that fails, unless it is a `Refusal`. "Login failed" when absent. */
  loginFailure?: string;
  /** Signs in with what the server keeps. */
  restore?: (run: Run, refreshToken: string) => Promise<unknown>;
  /** For logins that the server doesn't keep: what they need whenever the screen opens. */
  resume?: (run: Run) => Promise<unknown>;
  /** Leaves nothing behind: neither in the store nor in the vendor's module. */
  logout: (run: Run) => Promise<unknown> | unknown;

  /** Gives the text of the success, if there is one to tell. */
  open?: (run: Run, id: Door['id']) => Promise<string | void>;
  /** What is said when that fails, unless it is a `Refusal`. */
  openFailure?: string;
  /** Loads the doors anew when the list is pulled down. */
  refresh?: (run: Run) => Promise<unknown>;
  /** What is said when that fails; nothing when absent. */
  refreshFailure?: string;

  /**
   * For a key that the phone itself holds to the lock; its doors open on a screen of their own.
   * Rejects with the module's text. With `takeBack`, `unlock` only makes the key ready for a touch:
   * see readyKey.ts. It may be called after a new start of the app, before anything else.
   */
  phoneKey?: {
    unlock: (run: Run, id: Door['id']) => Promise<unknown>;
    takeBack?: (id: Door['id']) => Promise<unknown>;
  };
  /** Drawn over the doors' screen as long as that is open. */
  Companion?: ComponentType;
};

export const NO_ANSWER = 'There was no answer. Please try again.';

/** What a person reads. The words for a refusal aren't for those who are offline or got no answer. */
export function textOfFailure(failure: unknown, refusal = '', lost = NO_ANSWER) {
  if (failure instanceof Refusal) return failure.message;
  if (!refusal || !(failure instanceof RequestFailure)) return refusal;
  if (failure.outcome === 'unsent') return failure.message;
  return isInDoubt(failure) ? lost : refusal;
}
