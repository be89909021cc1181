const takers: (() => void)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation();
  takers.at(-1)?.();
}

/** Takes over the Escape key; the newest taker gets it. Returns the end of it. */
export function onBackAction(handle: () => void): () => void {
  if (!takers.length) window.addEventListener('keydown', onKeyDown, true);
  takers.push(handle);
  return () => {
    takers.splice(takers.indexOf(handle), 1);
    if (!takers.length) window.removeEventListener('keydown', onKeyDown, true);
  };
}
