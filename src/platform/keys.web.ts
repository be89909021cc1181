const CHOICES = '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=combobox]';
const FIELDS = 'input, textarea, select';

/** In milliseconds: nobody types as fast as that. */
const BY_SCANNER = 50;
let typedAt = -BY_SCANNER;

/**
 * A hand-held scanner types a code into whatever has the focus, and ends it with the Enter key. Where
 * that is no field, it must not press the button that was used last.
 */
function ignoreScanner(event: KeyboardEvent) {
  const { key, target, timeStamp } = event;
  const isScanned = timeStamp - typedAt < BY_SCANNER;
  if (key.length === 1) typedAt = timeStamp;
  if (!isScanned || (key !== 'Enter' && key !== ' ')) return;
  if (target instanceof HTMLElement && target.matches(FIELDS)) return;
  event.preventDefault();
  event.stopPropagation();
}

/**
 * The space bar ticks a box, as everywhere in a browser. By themselves these roles answer to the
 * Enter key alone, and the space bar scrolls the page.
 */
function tick(event: KeyboardEvent) {
  const { target } = event;
  if (event.key !== ' ' || !(target instanceof HTMLElement)) return;
  if (target.matches(FIELDS) || !target.matches(CHOICES)) return;
  event.preventDefault();
  if (!event.repeat) target.click();
}

/** A module that only listened, and gave nothing, would be left out of the build. */
export function followKeys() {
  document.addEventListener('keydown', ignoreScanner, true);
  document.addEventListener('keydown', tick);
}
