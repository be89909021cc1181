/*
 * Web pages: `browse` follows a link on the one in front, `redirect` makes it lead on by itself, also for
 * whoever comes back to it, `typeOnPage` types there, and `post` tells the app something.
 */
const { answers, COMMANDS, commands, emit, later, sendEvent, touch, visible, WINDOW } = phone;

/** Where each page has been, and which of these places it shows. */
const visits = new Map();
const visitOf = ({ state }) => visits.get(state);
const pageOf = (node, url = phone.addressOf(node)) => {
  const { places, at } = visitOf(node);
  return {
    url,
    title: '',
    loading: false,
    canGoBack: at > 0,
    canGoForward: at < places.length - 1,
    lockIdentifier: 0,
  };
};

/** As RNCWebViewClient.java tells it: once the address has changed, and once the page is there. */
function show(node) {
  const loading = { ...pageOf(node), loading: true, navigationType: 'other' };
  sendEvent(node, 'topLoadingStart', loading);
  sendEvent(node, 'topLoadingFinish', pageOf(node));
}
function goTo(node, url) {
  const visit = visitOf(node);
  visit.places = [...visit.places.slice(0, visit.at + 1), url];
  visit.at = visit.places.length - 1;
  show(node);
}
COMMANDS.goBack = (node) => {
  const visit = visitOf(node);
  visit.at = Math.max(visit.at - 1, 0);
  show(node);
  const next = visit.redirects[phone.addressOf(node)];
  if (next) later(() => goTo(node, next), 50);
};

phone.addressOf = (node) => visitOf(node)?.places[visitOf(node).at] ?? '';
phone.openPage = (node) => {
  const { uri } = node.props.newSource ?? node.props.source ?? {};
  visits.set(node.state, { places: [], at: -1, redirects: {} });
  if (uri) later(() => goTo(node, uri));
};

const inFront = () =>
  [...visible()].map(({ node }) => node).findLast(({ state }) => state.view === 'RNCWebView');

const asked = new Map();
answers['RNCWebViewModule.shouldStartLoadWithLockIdentifier'] = (isAllowed, id) =>
  asked.get(id)?.(isAllowed);
/** The app says whether the page may go there; an answer that takes too long counts as yes. */
async function lead(url) {
  const page = inFront();
  const lockIdentifier = asked.size + 1;
  const isAllowed = new Promise((resolve) => {
    asked.set(lockIdentifier, resolve);
    later(() => resolve(true), 250);
  });
  const request = { ...pageOf(page, url), lockIdentifier, navigationType: 'other' };
  sendEvent(page, 'topShouldStartLoadWithRequest', { ...request, isTopFrame: true });
  if (await isAllowed) goTo(page, url);
}
commands.browse = async (url) => {
  await touch(inFront());
  await lead(url);
};
commands.redirect = async (url) => {
  const page = inFront();
  visitOf(page).redirects[phone.addressOf(page)] = url;
  await lead(url);
};
commands.typeOnPage = async () => {
  await touch(inFront());
  const { width, height } = WINDOW;
  const frame = (screenY) => ({ screenX: 0, screenY, width, height: height - screenY });
  emit('keyboardDidShow', { endCoordinates: frame(592), duration: 0 });
  emit('keyboardDidHide', { endCoordinates: frame(height), duration: 0 });
};
commands.post = (data) => sendEvent(inFront(), 'topMessage', { ...pageOf(inFront()), data });
