import { NavigationContext } from '@react-navigation/native';
import type { ReactNode } from 'react';

/** Dialogs belong to their screen and wait below others. What is in here shows above all of them. */
export const AboveAll = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={undefined}>{children}</NavigationContext>
);
