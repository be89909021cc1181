import { textOf } from '@/core/requests/failures';
import { Refusal } from './vendor';

/** What a vendor's module says of its failure is for the person to read. */
export function toRefusal(cause: unknown): never {
  const text = cause instanceof Error && cause.constructor === Error ? textOf(cause) : '';
  throw text ? new Refusal(text, { cause }) : cause;
}
