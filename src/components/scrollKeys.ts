import type { ComponentRef, Ref } from 'react';
import type { ScrollView } from 'react-native';

/** The `ref` by which a browser's keys can scroll it. Phones need none. */
export const scrollKeys: Ref<ComponentRef<typeof ScrollView>> | undefined = undefined;
