import { NavigationContext } from '@react-navigation/native';
import {
  Children,
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  type ComponentRef,
  type ReactNode,
  type Ref,
} from 'react';
import {
  Platform,
  Text as PlatformText,
  StyleSheet,
  type TextProps as PlatformTextProps,
  type TextStyle,
} from 'react-native';
import { readOut } from './readOut';
import { COLOR_BLACK_800, FONT } from './theme/tokens';

/** The app's sizes of text, each with room for its lines. */
export const TEXT_SIZES = {
  caption: { fontSize: 12, lineHeight: 16 },
  body: { fontSize: 14, lineHeight: 20 },
  large: { fontSize: 16, lineHeight: 22 },
  heading: { fontSize: 18, lineHeight: 24 },
  title: { fontSize: 24, lineHeight: 30 },
} satisfies Record<string, TextStyle>;

/** Each weight is a face of its own; a phone would draw a bold of its own over the regular one. */
const FACES: Record<string, string> = {
  100: FONT.thin,
  200: FONT.thin,
  300: FONT.light,
  500: FONT.medium,
  600: FONT.semibold,
  700: FONT.bold,
  bold: FONT.bold,
  800: FONT.heavy,
  900: FONT.heavy,
};

/** Whether a text stands inside another one, whose looks it takes over. */
const IsInsideText = createContext(false);

export type TextProps = PlatformTextProps & {
  ref?: Ref<ComponentRef<typeof PlatformText>>;
  size?: keyof typeof TEXT_SIZES;
};

/**
 * All text of the app. `fontWeight` picks the face, so that no page mixes two typefaces. A heading
 * with a `size` is semibold.
 */
export function Text({ size, style, children, ...rest }: TextProps) {
  const isInside = useContext(IsInsideText);
  const isHeading = Boolean(size) && rest.accessibilityRole === 'header';
  const {
    fontWeight = isHeading ? '600' : undefined,
    fontFamily,
    ...given
  } = StyleSheet.flatten(style) ?? {};
  const face = fontFamily ?? (fontWeight ? (FACES[fontWeight] ?? FONT.regular) : undefined);
  // Browsers don't shrink a text to fit: an amount or a code goes on in the next line, uncut.
  const isWrapped = Platform.OS === 'web' && rest.adjustsFontSizeToFit;

  const isAlert = rest.accessibilityRole === 'alert';
  const text = (
    <PlatformText
      {...rest}
      // Android says an alert only as a live region.
      accessibilityLiveRegion={
        isAlert && Platform.OS === 'android' ? 'polite' : rest.accessibilityLiveRegion
      }
      numberOfLines={isWrapped ? undefined : rest.numberOfLines}
      style={[
        !isInside && styles.text,
        size && TEXT_SIZES[size],
        given,
        face && { fontFamily: face },
      ]}
    >
      {typeof children === 'object' ? (
        <IsInsideText.Provider value>{children}</IsInsideText.Provider>
      ) : (
        children
      )}
    </PlatformText>
  );
  if (Platform.OS !== 'ios' || !(isAlert || rest.accessibilityLiveRegion)) return text;
  return (
    <>
      {text}
      <Announcement text={wordsIn(children)} />
    </>
  );
}

const wordsIn = (children: ReactNode) =>
  Children.toArray(children)
    .filter((part) => typeof part !== 'object')
    .join('');

/** An iPhone knows no live regions. */
function Announcement({ text }: { text: string }) {
  const navigation = useContext(NavigationContext);
  const say = useEffectEvent(() => {
    // Another tab or a page below may load at the same time.
    if (text && navigation?.isFocused() !== false) readOut(text);
  });
  useEffect(() => say(), [text]);
  return null;
}

const styles = StyleSheet.create({
  text: { fontFamily: FONT.regular, fontSize: 14, color: COLOR_BLACK_800 },
});
