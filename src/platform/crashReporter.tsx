import type { ComponentProps, ComponentType } from 'react';
import { startCrashSdk, type CrashSdk, type CrashSdkOptions } from './crashSdk';
import { ErrorBoundary as Boundary } from './ErrorBoundary';
import { splash } from './splash';
import { whenIdle } from './whenIdle';

type CrashReporterUser = { id: string; email?: string; username?: string };

let options: CrashSdkOptions | undefined;
let user: CrashReporterUser | null = null;
let sdk: Promise<CrashSdk | null> | undefined;

/** Null without a data source: then nothing is ever loaded or sent. */
async function getSdk(): Promise<CrashSdk | null> {
  if (!options?.dataSource) return null;
  sdk ??= startCrashSdk(options).then(
    (started) => {
      started.setUser(reportedUser());
      return started;
    },
    () => {
      // A later report tries again: in a browser the code comes over the network.
      sdk = undefined;
      return null;
    },
  );
  return sdk;
}

/** The e-mail address stays here: reports name a person by the account's id. */
const reportedUser = () => user && { id: user.id, username: user.username };

export const crashReporter = {
  /** Loads the reporter once the app is idle, or with the first report. */
  start(given: CrashSdkOptions) {
    options = given;
    if (given.dataSource) whenIdle(() => void getSdk());
  },
  setUser(given: CrashReporterUser | null) {
    user = given;
    sdk?.then((started) => started?.setUser(reportedUser()));
  },
  report(error: unknown) {
    getSdk().then((started) => started?.captureException(error));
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
function ErrorBoundary(props: Omit<ComponentProps<typeof Boundary>, 'onError'>) {
  const onError = (error: unknown) => {
    // An error of the start would otherwise stay hidden behind the launch screen.
    splash.hide();
    crashReporter.report(error);
  };
  return <Boundary {...props} onError={onError} />;
}
