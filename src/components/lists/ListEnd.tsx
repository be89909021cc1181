import { LoadFailure } from '../LoadFailure';
import { Loading } from '../Loading';

type Props = { isLoading: boolean; error?: string; onRetry: () => void };

/** The foot of a list that loads page by page: more is on its way, or could not be loaded. */
export function ListEnd({ isLoading, error, onRetry }: Props) {
  if (isLoading) return <Loading isSmall />;
  return error ? <LoadFailure error={error} onRetry={onRetry} /> : null;
}
