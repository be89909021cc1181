import { useEffect, useEffectEvent, useState } from 'react';
import { SearchInput, type SearchInputProps } from './SearchInput';

type Props = Omit<SearchInputProps, 'onClear' | 'onSubmitEditing'> & {
  /** The text to search for: after a pause in the typing, at once when it is emptied or submitted. */
  onSearch: (text: string) => void;
  /** How long a pause is, in milliseconds. */
  delay?: number;
};

/**
 * The search field of a list that the server searches. It keeps its text itself; a screen that shows
 * the same text elsewhere hands in `value` and is told each letter by `onChangeText`.
 */
export function SearchField({ onSearch, delay = 800, value, onChangeText, ...field }: Props) {
  const [typed, setTyped] = useState('');
  const [waiting, setWaiting] = useState<string | null>(null);
  const text = value ?? typed;
  // Another text has been put in its place.
  if (waiting !== null && waiting !== text) setWaiting(null);

  const search = (wanted: string) => {
    setWaiting(null);
    onSearch(wanted);
  };
  const change = (next: string) => {
    setTyped(next);
    onChangeText?.(next);
    if (next) setWaiting(next);
    else search(next);
  };

  const searchAfterPause = useEffectEvent(search);
  useEffect(() => {
    if (waiting === null) return;
    const timer = setTimeout(() => searchAfterPause(waiting), delay);
    return () => clearTimeout(timer);
  }, [waiting, delay]);

  return (
    <SearchInput
      testID="searchBarField"
      {...field}
      value={text}
      onChangeText={change}
      onSubmitEditing={() => search(text)}
      onClear={() => change('')}
    />
  );
}
