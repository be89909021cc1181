import { useEffectEvent, useLayoutEffect, useState } from 'react';
import type { TextInputChangeEvent } from 'react-native';
import { caretOf, setCaret } from './caret';

const SEPARATORS = /[^\p{L}\p{N}]/gu;
const withoutSeparators = (text: string) => text.replace(SEPARATORS, '');

/** Where the caret of a typed text belongs in what was made of it. */
function placeInFormatted(formatted: string, typed: string, caret: number) {
  const behind = withoutSeparators(typed.slice(caret));
  if (!behind) return formatted.length;
  const all = withoutSeparators(formatted);
  // What stands behind the caret stays there, unless a full field has lost its end.
  let before = all.endsWith(behind)
    ? all.length - behind.length
    : withoutSeparators(typed.slice(0, caret)).length;
  let place = 0;
  while (before > 0 && place < formatted.length)
    before -= withoutSeparators(formatted[place++]).length;
  return place;
}

/**
 * Some fields write their text anew while it is typed: "5551234" becomes "555 - 123 - 4". That sends
 * the caret to the end, and who corrects a digit in the middle types the next one there. With this
 * the caret stays where the person works. Returns what the field does with each of its changes.
 */
export function useSteadyCaret(value: string | undefined) {
  const [change, setChange] = useState<{
    event: TextInputChangeEvent;
    text: string;
    caret?: number;
  }>();

  const follow = useEffectEvent(() => {
    if (change?.caret === undefined || value === undefined) return;
    const { event, text, caret } = change;
    if (value !== text) setCaret(event, placeInFormatted(value, text, caret));
    else if (caretOf(event) !== caret) setCaret(event, caret);
  });
  // To a field in a dialog the new value comes a moment after the change.
  useLayoutEffect(() => follow(), [change, value]);

  return (event: TextInputChangeEvent) =>
    setChange({ event, text: event.nativeEvent.text, caret: caretOf(event) });
}
