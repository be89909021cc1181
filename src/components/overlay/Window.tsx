import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = {
  children: ReactNode;
  /** Leaves the app below it in use, as a flash message does. */
  isPassive?: boolean;
  /** What is in it can't be seen at present. */
  isWaiting?: boolean;
};

/** Covers the app's frame. */
export const Window = ({ children }: Props) => (
  <View style={styles.cover} pointerEvents="box-none">
    {children}
  </View>
);

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, overflow: 'hidden' },
});
