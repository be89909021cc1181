import type { CrashSdk, CrashSdkOptions } from './crashSdk';
import { scrubBreadcrumb, scrubEvent } from './scrubReport';

/** The phone's package works in a browser too, but weighs several times as much there. */
export async function startCrashSdk(options: CrashSdkOptions): Promise<CrashSdk> {
  const { captureException, init, setUser } = await import('./browserSentry');
  init({
    dsn: options.dataSource,
    tracesSampleRate: options.tracesSampleRate,
    sendDefaultPii: false,
    tracePropagationTargets: [],
    beforeBreadcrumb: scrubBreadcrumb,
    beforeSend: scrubEvent,
    beforeSendTransaction: scrubEvent,
  });
  return { captureException, setUser };
}
