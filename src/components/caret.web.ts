import type { TextInputChangeEvent } from 'react-native';

const fieldOf = ({ target }: TextInputChangeEvent) => target as unknown as HTMLInputElement;

/** Fields for an e-mail address don't tell it. */
export const caretOf = (event: TextInputChangeEvent) => fieldOf(event).selectionEnd ?? undefined;

export const setCaret = (event: TextInputChangeEvent, position: number) =>
  fieldOf(event).setSelectionRange(position, position);
