import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

type Props = {
  children: ReactNode;
  /** The width of what stands on the right. */
  taken: number;
};

/** What lies around and between the two sides. */
const MARGIN = 12;

/** Keeps a long title off the buttons on the right: the header itself doesn't. */
export function TitleSide({ children, taken }: Props) {
  const { width } = useWindowDimensions();
  return <View style={{ maxWidth: width - taken - MARGIN }}>{children}</View>;
}
