import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';

/**
 * Android draws its own buttons over the foot of the app. All screens end above them, so that none
 * has to think of it. On an iPhone lists run on below the home indicator, and forms keep clear of it.
 */
export function SafeFrame({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  if (Platform.OS !== 'android') return children;

  return (
    <View style={[styles.frame, { paddingBottom: insets.bottom }]}>
      <SafeAreaInsetsContext.Provider value={{ ...insets, bottom: 0 }}>
        {children}
      </SafeAreaInsetsContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: COLOR_BASE_WHITE } });
