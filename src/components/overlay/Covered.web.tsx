import type { ReactNode } from 'react';

type Props = { isCovered: boolean; children: ReactNode };

/** `inert` also keeps the Tab key out of it. */
export const Covered = ({ isCovered, children }: Props) => (
  <div inert={isCovered} style={{ display: 'contents' }}>
    {children}
  </div>
);
