import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeepClear } from '../overlay/keepClear';
import { COLOR_BASE_WHITE } from '../theme/tokens';

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** The strip under a form that holds its buttons. It keeps clear of an iPhone's home indicator. */
export function ScrollViewFooter({ children, style }: Props) {
  const hasHomeIndicator = useSafeAreaInsets().bottom > 0 && Platform.OS === 'ios';
  return (
    <View
      ref={useKeepClear()}
      style={[styles.footer, hasHomeIndicator && styles.aboveIndicator, style]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    width: '100%',
    padding: 15,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 0 13px rgba(0, 0, 0, 0.1)',
  },
  aboveIndicator: { paddingBottom: 25 },
});
