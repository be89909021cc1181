import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/components/Text';

type Props = {
  text: string;
  /** For each character, in milliseconds. */
  delay?: number;
  style?: StyleProp<TextStyle>;
  onTypingEnd: () => void;
};

/** A text that is written before one's eyes. */
export function TypingText({ text, delay = 50, style, onTypingEnd }: Props) {
  const [count, setCount] = useState(0);
  const characters = Array.from(text);
  const isDone = count >= characters.length;

  useEffect(() => {
    if (isDone) return;
    const timer = setInterval(() => setCount((before) => before + 1), delay);
    return () => clearInterval(timer);
  }, [isDone, delay]);

  const end = useEffectEvent(onTypingEnd);
  useEffect(() => {
    if (isDone) end();
  }, [isDone]);

  return (
    <Text size="large" aria-label={text} style={style}>
      {characters.slice(0, count).join('')}
    </Text>
  );
}
