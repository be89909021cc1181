import { formatDistance } from 'date-fns/formatDistance';
import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { StyleSheet } from 'react-native';
import { useNow } from '@/core/time/clock';
import { Text } from './Text';
import { COLOR_BLACK_500 } from './theme/tokens';

type Props = {
  /** Nothing shows where it isn't known. */
  since: number | string;
  /** "2 hours ago" in the place of "about 2 hours ago". */
  isStrict?: boolean;
};

/** How long ago something was written. It goes on counting while the page is open. */
export function Age({ since, isStrict = false }: Props) {
  const now = useNow();
  const start = new Date(since).getTime();
  const inWords = isStrict ? formatDistanceStrict : formatDistance;
  return (
    <Text size="caption" style={styles.age}>
      {start ? inWords(start, Math.max(now, start), { addSuffix: true }) : ''}
    </Text>
  );
}

const styles = StyleSheet.create({ age: { color: COLOR_BLACK_500 } });
