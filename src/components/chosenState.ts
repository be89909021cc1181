/** Marks the chosen one of several buttons: phones call it selected, browsers pressed. */
export const chosenState = (isChosen: boolean) => ({
  accessibilityState: { selected: isChosen },
  'aria-pressed': isChosen,
});
