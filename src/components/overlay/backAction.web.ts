const takers: (() => void)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation();
  takers.at(-1)?.();
}

/** Only the person's own step back; the app itself goes back in the same way when a screen closes. */
function onNavigate(event: NavigateEvent) {
  const from = window.navigation.currentEntry?.index ?? 0;
  const isBack = event.navigationType === 'traverse' && event.destination.index < from;
  if (!isBack || !event.userInitiated || !event.cancelable) return;
  event.preventDefault();
  // A screen that closes now would count its own step back from where this one was leading.
  setTimeout(() => takers.at(-1)?.());
}

function listen() {
  window.addEventListener('keydown', onKeyDown, true);
  // Browsers without it leave the screen, and the dialog goes with it.
  window.navigation?.addEventListener('navigate', onNavigate);
  return () => {
    window.removeEventListener('keydown', onKeyDown, true);
    window.navigation?.removeEventListener('navigate', onNavigate);
  };
}

let stopListening = () => {};

/** Takes over the Escape key and the browser's way back; the newest taker gets them. */
export function onBackAction(handle: () => void): () => void {
  if (!takers.length) stopListening = listen();
  takers.push(handle);
  return () => {
    takers.splice(takers.indexOf(handle), 1);
    if (!takers.length) stopListening();
  };
}
