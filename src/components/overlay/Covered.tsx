import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = { isCovered: boolean; children: ReactNode };

/** What screen readers pass over while a dialog lies above it. */
export const Covered = ({ isCovered, children }: Props) => (
  <View style={styles.fill} pointerEvents="box-none" aria-hidden={isCovered}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
