const CHOICES = '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=combobox]';

/**
 * The space bar ticks a box, as everywhere in a browser. By themselves these roles answer to the
 * Enter key alone, and the space bar scrolls the page.
 */
document.addEventListener('keydown', (event) => {
  const { target } = event;
  if (event.key !== ' ' || !(target instanceof HTMLElement)) return;
  if (target.matches('input, textarea, select') || !target.matches(CHOICES)) return;
  event.preventDefault();
  if (!event.repeat) target.click();
});

export {};
