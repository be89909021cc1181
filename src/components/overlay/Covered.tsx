import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = { isCovered: boolean; children: ReactNode };

/** What is out of reach, for screen readers too, while a dialog lies above it or once it is closed. */
export const Covered = ({ isCovered, children }: Props) => (
  <View style={styles.fill} pointerEvents={isCovered ? 'none' : 'box-none'} aria-hidden={isCovered}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
