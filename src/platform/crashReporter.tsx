import type { ComponentType, ReactNode } from 'react';
import { ErrorBoundary as Boundary } from './ErrorBoundary';

export type CrashReporterUser = { id: string; email?: string; username?: string };

export const crashReporter = {
  start(_options: { dataSource: string; tracesSampleRate: number }) {},
  setUser(_user: CrashReporterUser | null) {},
  report(_error: unknown) {},
  ErrorBoundary,
  wrapRoot<P extends object>(Root: ComponentType<P>): ComponentType<P> {
    return function ReportedRoot(props: P) {
      return (
        <ErrorBoundary>
          <Root {...props} />
        </ErrorBoundary>
      );
    };
  },
};

/** Shows its children; after an error it reports it and offers another try. */
export function ErrorBoundary({ children }: { children: ReactNode }) {
  return <Boundary onError={crashReporter.report}>{children}</Boundary>;
}
