import type { ReactNode } from 'react';

type Props = { isCovered: boolean; isHidden?: boolean; children: ReactNode };

/** `inert` also keeps the Tab key out of it. */
export const Covered = ({ isCovered, isHidden, children }: Props) => (
  <div inert={isCovered} style={{ display: isHidden ? 'none' : 'contents' }}>
    {children}
  </div>
);
