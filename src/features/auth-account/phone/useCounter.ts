import { useState } from 'react';

export function useCounter(initial = 0) {
  const [count, setCount] = useState(initial);
  return {
    count,
    increment: () => setCount((before) => before + 1),
    decrement: () => setCount((before) => before - 1),
  };
}
