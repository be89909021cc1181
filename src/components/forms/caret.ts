import type { TextInputChangeEvent, TextInputInstance } from 'react-native';

/** Where the caret stands in the text that a change reports. */
export const caretOf = ({ nativeEvent }: TextInputChangeEvent) => nativeEvent.selection?.end;

export const setCaret = ({ target }: TextInputChangeEvent, position: number) =>
  (target as TextInputInstance).setSelection(position, position);
