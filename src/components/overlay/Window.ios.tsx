import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

type Props = { children: ReactNode; isPassive?: boolean };

/** Lies above natively presented screens too, which a plain view can't. */
export const Window = ({ children, isPassive = false }: Props) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isPassive}>
    {children}
  </FullWindowOverlay>
);
