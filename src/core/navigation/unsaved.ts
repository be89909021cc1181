type Step = () => void;

/** Asks whether what isn't saved may be left; one for each screen that holds such work. */
const guards = new Map<string, (step: Step) => void>();

export function guardUnsaved(screen: string, ask: (step: Step) => void) {
  guards.set(screen, ask);
  return () => void (guards.get(screen) === ask && guards.delete(screen));
}

/** Whether the screen in front holds such work. */
export const hasUnsaved = () => guards.size > 0;

/** For ways that open another screen above the present one, such as the menu. */
export function askAboutUnsaved(step: Step) {
  const ask = [...guards.values()].at(-1);
  if (ask) ask(step);
  else step();
}
