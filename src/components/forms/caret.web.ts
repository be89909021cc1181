import type { TextInputChangeEvent } from 'react-native';

const fieldOf = ({ target }: TextInputChangeEvent) => target as unknown as HTMLInputElement;

/** Fields for an e-mail address don't tell it. */
export const caretOf = (event: TextInputChangeEvent) => fieldOf(event).selectionEnd ?? undefined;

/** Some browsers lead the focus back to a field that was left. */
export function setCaret(event: TextInputChangeEvent, position: number) {
  const field = fieldOf(event);
  if (field === document.activeElement) field.setSelectionRange(position, position);
}
