/**
 * One browser, one person. All tabs share what is stored, so after a sign-in or sign-out in another
 * one this page would show one person and act for the next. From then on it reads and writes nothing,
 * the token of a request neither. It is covered, and loads anew.
 */
const TOKEN = '@session_token';

/**
 * A sign-in stores its token first and the person last. A page that starts in between would sign
 * both tabs out, or show the former person.
 */
const ALL_IS_STORED = 300;

function readToken() {
  try {
    return window.localStorage.getItem(TOKEN);
  } catch {
    return null;
  }
}

let known = readToken();
let isOver = false;

/** After this page's own sign-in or sign-out. */
export const followToken = () => void (known = readToken());

/** Looked up each time: a tab in the background hears late what the others have stored. */
export function belongsToOthers() {
  if (!isOver && readToken() !== known) {
    isOver = true;
    document.documentElement.style.display = 'none';
    loadAnew();
  }
  return isOver;
}

let timer: ReturnType<typeof setTimeout>;
function loadAnew() {
  clearTimeout(timer);
  timer = setTimeout(() => window.location.reload(), ALL_IS_STORED);
}

window.addEventListener('storage', () => belongsToOthers() && loadAnew());
// A page that the browser had put to sleep has heard nothing.
for (const event of ['pageshow', 'focus']) window.addEventListener(event, belongsToOthers);
