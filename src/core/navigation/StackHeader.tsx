import type { ParamListBase } from '@react-navigation/native';
import type {
  NativeStackNavigationOptions,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FONT } from '@/components/theme/tokens';

type StackHeaderProps = {
  options: NativeStackNavigationOptions;
  navigation: NativeStackNavigationProp<ParamListBase>;
  canGoBack: boolean;
};

/** The bar over a screen in a browser: its left part, the title if it has one, its right part. */
export function StackHeader({ options, navigation, canGoBack }: StackHeaderProps) {
  const { headerLeft, headerRight, headerTitle, headerStyle, headerTitleStyle } = options;
  const { headerTintColor, headerBackVisible, headerTitleAlign, headerShadowVisible } = options;
  const paddingTop = useSafeAreaInsets().top;
  const part = { tintColor: headerTintColor, canGoBack };
  const hasArrow = !headerLeft && canGoBack && headerBackVisible !== false;

  return (
    <View
      style={[
        styles.bar,
        headerShadowVisible !== false && styles.line,
        headerStyle,
        { paddingTop },
      ]}
    >
      {hasArrow && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Back"
          onPress={() => navigation.goBack()}
          style={styles.back}
        >
          <Text style={[styles.arrow, { color: headerTintColor }]}>‹</Text>
        </Pressable>
      )}
      {headerLeft?.(part)}
      {typeof headerTitle === 'string' && headerTitle !== '' && (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={[
            styles.title,
            { color: headerTintColor },
            headerTitleAlign === 'center' && styles.centred,
            headerTitleStyle,
          ]}
        >
          {headerTitle}
        </Text>
      )}
      <View style={styles.right}>{headerRight?.(part)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 64, flexDirection: 'row', alignItems: 'center', backgroundColor: '#ffffff' },
  line: { borderBottomWidth: 1, borderBottomColor: 'rgba(0, 0, 0, 0.1)' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrow: { fontSize: 32, lineHeight: 36 },
  title: { fontFamily: FONT.medium, fontSize: 18, flexShrink: 1, paddingHorizontal: 8 },
  centred: { flexGrow: 1, textAlign: 'center' },
  right: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center' },
});
