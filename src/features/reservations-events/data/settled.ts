import { RequestFailure } from '@/core/requests/failures';

/** For a request whose answer may get lost: `wasDone` then asks whether it was done all the same. */
export async function settled(request: Promise<unknown>, wasDone: () => Promise<boolean>) {
  try {
    await request;
  } catch (failure) {
    const isLost =
      failure instanceof RequestFailure && ['failed', 'unanswered'].includes(failure.outcome);
    if (!isLost || !(await wasDone().catch(() => false))) throw failure;
  }
}
