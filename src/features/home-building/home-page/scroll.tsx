import { createContext, use, useState, type ReactNode } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';

type Scroll = {
  /** How far the home page is scrolled. */
  scrollY: Animated.Value;
  handleScroll: NonNullable<ScrollViewProps['onScroll']>;
};

const ScrollContext = createContext<Scroll>({
  scrollY: new Animated.Value(0),
  handleScroll: () => {},
});

function createScroll(): Scroll {
  const scrollY = new Animated.Value(0);
  const position = { nativeEvent: { contentOffset: { y: scrollY } } };
  return { scrollY, handleScroll: Animated.event([position], { useNativeDriver: false }) };
}

/** The home page writes its position in here, and its header follows. */
export function ScrollProvider({ children }: { children: ReactNode }) {
  const [scroll] = useState(createScroll);
  return <ScrollContext value={scroll}>{children}</ScrollContext>;
}

export const useScrollContext = () => use(ScrollContext);
