import type { ComponentRef } from 'react';
import type { ScrollView } from 'react-native';

/** The `ref` by which a browser's keys can scroll it. Phones need none. */
export const scrollKeys: ((scroller: ComponentRef<typeof ScrollView> | null) => void) | undefined =
  undefined;
