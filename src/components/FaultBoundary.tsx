import type { ReactNode } from 'react';
import { crashReporter } from '@/platform/crashReporter';
import { LoadFailure } from './LoadFailure';

type Props = { children: ReactNode; fallback?: (retry: () => void) => ReactNode };

/**
 * Keeps a fault where it is: a record that nobody expected spoils one screen, dialog or widget, and
 * all others go on. "Try again" builds it anew, and it asks the server anew.
 */
export const FaultBoundary = ({
  children,
  fallback = (retry) => <LoadFailure error="Something went wrong" onRetry={retry} />,
}: Props) => (
  <crashReporter.ErrorBoundary fallback={fallback}>{children}</crashReporter.ErrorBoundary>
);
