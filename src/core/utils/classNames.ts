import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

type Style = ViewStyle | TextStyle | ImageStyle;

/** The base style with every named style on top whose condition is exactly true. */
export const classNames = (
  styles: Record<string, Style>,
  base: Style | undefined,
  conditions: Record<string, unknown>,
): TextStyle => {
  const names = Object.keys(conditions).filter((name) => conditions[name] === true);
  return StyleSheet.flatten([base, ...names.map((name) => styles[name])]) as TextStyle;
};
