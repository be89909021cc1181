import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { COLOR_PRIMARY } from '../theme/tokens';
import type { Refresh } from './pullToRefresh';

export const refreshControl = () => undefined;

/** How far the content comes down for the spinner. */
const SPACE = 56;

/**
 * Stands above the content of a scroll view, out of its sight. A finger that pulls the content down
 * brings it into view; letting go then refreshes.
 */
export function Pull({ onRefresh, isRefreshing }: Refresh) {
  const place = useRef<HTMLDivElement>(null);
  const refresh = useEffectEvent(onRefresh);
  const rest = useEffectEvent(() => move(place.current, isRefreshing ? SPACE : 0, true));

  useEffect(() => rest(), [isRefreshing]);

  useEffect(() => {
    const scroller = place.current?.parentElement?.parentElement;
    if (!scroller) return;
    // Else the content of some phones would move twice.
    scroller.style.setProperty('overscroll-behavior-y', 'none');
    let start: Touch | null = null;
    let distance = 0;

    const listeners = new AbortController();
    const listen = (
      type: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel',
      onTouch: (touch: Touch) => void,
    ) =>
      scroller.addEventListener(type, (event) => onTouch(event.changedTouches[0]), {
        passive: true,
        signal: listeners.signal,
      });
    listen('touchstart', (touch) => {
      start = scroller.scrollTop <= 0 ? touch : null;
      distance = 0;
    });
    listen('touchmove', (touch) => {
      if (!start) return;
      const across = Math.abs(touch.clientX - start.clientX);
      const down = touch.clientY - start.clientY;
      // Up, or to the side: this finger has something else in mind.
      if (distance === 0 && (down < 0 || across > down)) start = null;
      else move(place.current, (distance = Math.min(Math.max(down / 2, 0), SPACE * 1.5)));
    });
    listen('touchend', () => {
      if (distance >= SPACE) refresh();
      if (distance > 0) rest();
    });
    listen('touchcancel', () => rest());
    return () => listeners.abort();
  }, []);

  return (
    <div ref={place} aria-hidden={!isRefreshing} style={spinnerStyle}>
      <ActivityIndicator accessibilityLabel="Refreshing" color={COLOR_PRIMARY} />
    </div>
  );
}

/** Moves the content directly: drawing the whole list at each step would stutter. */
function move(place: HTMLElement | null, distance: number, isSmooth = false) {
  const content = place?.parentElement;
  if (!content) return;
  // Out of sight it need not turn.
  place.style.display = distance ? 'flex' : 'none';
  content.style.transition = isSmooth ? 'transform 0.2s' : '';
  content.style.transform = distance ? `translateY(${distance}px)` : '';
}

const spinnerStyle = {
  position: 'absolute',
  top: -SPACE,
  left: 0,
  right: 0,
  height: SPACE,
  justifyContent: 'center',
} as const;
