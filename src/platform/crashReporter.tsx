import type { ComponentType, ReactNode } from 'react';
import { ErrorBoundary as Boundary } from './ErrorBoundary';
import { scrubBreadcrumb, scrubEvent } from './scrubReport';
import { splash } from './splash';
import { whenIdle } from './whenIdle';

export type CrashReporterUser = { id: string; email?: string; username?: string };

type Sdk = typeof import('@sentry/react-native');
type Options = { dataSource: string; tracesSampleRate: number };

let options: Options | undefined;
let user: CrashReporterUser | null = null;
let sdk: Promise<Sdk | null> | undefined;

/** Null without a data source: then nothing is ever loaded or sent. */
async function getSdk(): Promise<Sdk | null> {
  if (!options?.dataSource) return null;
  const { dataSource, tracesSampleRate } = options;
  sdk ??= import('@sentry/react-native')
    .then((loaded) => {
      loaded.init({
        dsn: dataSource,
        tracesSampleRate,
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
      loaded.setUser(reportedUser());
      return loaded;
    })
    .catch(() => {
      // A later report tries again: in a browser its code comes over the network.
      sdk = undefined;
      return null;
    });
  return sdk;
}

/** The e-mail address stays here: reports name a person by the account's id. */
const reportedUser = () => user && { id: user.id, username: user.username };

export const crashReporter = {
  /** Loads the reporter once the app is idle, or with the first report. */
  start(given: Options) {
    options = given;
    if (given.dataSource) whenIdle(() => void getSdk());
  },
  setUser(given: CrashReporterUser | null) {
    user = given;
    sdk?.then((loaded) => loaded?.setUser(reportedUser()));
  },
  report(error: unknown) {
    getSdk().then((loaded) => loaded?.captureException(error));
  },
  /** Catches what goes wrong in the root itself, outside its own boundary. */
  wrapRoot<P extends object>(Root: ComponentType<P>): ComponentType<P> {
    return function ReportedRoot(props: P) {
      return (
        <ErrorBoundary>
          <Root {...props} />
        </ErrorBoundary>
      );
    };
  },
  ErrorBoundary,
};

/** Shows its children; after an error it reports it and offers another try. */
export function ErrorBoundary({ children }: { children: ReactNode }) {
  const onError = (error: unknown) => {
    // An error of the start would otherwise stay hidden behind the launch screen.
    splash.hide();
    crashReporter.report(error);
  };
  return <Boundary onError={onError}>{children}</Boundary>;
}
