import { createContext, useState, type ComponentProps } from 'react';
import { Platform, ScrollView } from 'react-native';

/** Told when a finger begins to draw on the page, and when it ends. */
export const HoldPage = createContext<(isHeld: boolean) => void>(() => {});

/** For what may hold a place to draw: an iPhone would scroll the page away under the finger. */
export function SteadyScrollView({ scrollEnabled, ...props }: ComponentProps<typeof ScrollView>) {
  const [isHeld, setIsHeld] = useState(false);
  return (
    <HoldPage value={setIsHeld}>
      <ScrollView
        {...props}
        scrollEnabled={isHeld && Platform.OS === 'ios' ? false : scrollEnabled}
      />
    </HoldPage>
  );
}
