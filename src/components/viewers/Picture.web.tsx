import { useEffect, useRef } from 'react';
import type { PictureProps } from './Picture';

/**
 * React Native's picture never gives up a request, and a browser lets the next try for the same
 * address wait for that one.
 */
export function Picture({ uri, accessibilityLabel, onLoad, onError }: PictureProps) {
  const picture = useRef<HTMLImageElement>(null);
  useEffect(() => {
    const image = picture.current;
    // Browsers end a request only after the task that has dropped it.
    const timer = setTimeout(() => image?.setAttribute('src', uri));
    return () => {
      clearTimeout(timer);
      image?.removeAttribute('src');
    };
  }, [uri]);

  return (
    <img
      ref={picture}
      alt={accessibilityLabel}
      onLoad={onLoad}
      onError={onError}
      style={{ flex: 1, minHeight: 0, width: '100%', objectFit: 'contain' }}
    />
  );
}
