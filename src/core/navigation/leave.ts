/** Goes back once its work is done, unless the person has gone elsewhere meanwhile. */
export function leave(navigation: { isFocused: () => boolean; goBack: () => void }) {
  if (navigation.isFocused()) navigation.goBack();
}
