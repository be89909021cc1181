import type { ComponentProps } from 'react';
import { Touchable } from './Touchable';

/**
 * Takes a finger anywhere on it, for what a smaller control does, too. The keyboard and screen readers
 * find that one alone.
 */
export const TouchArea = (props: ComponentProps<typeof Touchable>) => (
  <Touchable {...props} accessible={false} accessibilityRole="none" tabIndex={-1} />
);
