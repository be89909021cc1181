import { scrubBreadcrumb, scrubEvent } from './scrubReport';

export type CrashSdk = {
  setUser(user: { id: string; username?: string } | null): unknown;
  captureException(error: unknown): unknown;
};
export type CrashSdkOptions = { dataSource: string; tracesSampleRate: number };

export async function startCrashSdk(options: CrashSdkOptions): Promise<CrashSdk> {
  const sdk = await import('@sentry/react-native');
  sdk.init({
    dsn: options.dataSource,
    tracesSampleRate: options.tracesSampleRate,
    enableNativeCrashHandling: true,
    sendDefaultPii: false,
    // The app's requests go out as they are, with no headers of the reporter's.
    tracePropagationTargets: [],
    // It starts after the first screen, too late to measure the start.
    enableAppStartTracking: false,
    // Recorded outside JavaScript, where their addresses couldn't be cleaned.
    enableNetworkBreadcrumbs: false,
    beforeBreadcrumb: scrubBreadcrumb,
    beforeSend: scrubEvent,
    beforeSendTransaction: scrubEvent,
  });
  return sdk;
}
