import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { notePress } from './focus';

type Props = { isCovered: boolean; isHidden?: boolean; children: ReactNode };

/** What is out of reach, for screen readers too, while a dialog lies above it or once it is closed. */
export const Covered = ({ isCovered, isHidden = false, children }: Props) => (
  <View
    // Else the phone has this view only while it covers, and builds all that is in it anew each time.
    collapsable={false}
    style={[styles.fill, isHidden && styles.hidden]}
    pointerEvents={isCovered ? 'none' : 'box-none'}
    aria-hidden={isCovered}
    // Android tells so of presses with a screen reader or a key alone.
    onClickCapture={notePress}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
