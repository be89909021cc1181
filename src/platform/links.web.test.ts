const history = { replaceState: jest.fn() };

/** Loads the page at an address, as a browser would. */
function openPage(pathname: string) {
  const location = { origin: 'https://app.example', pathname };
  Object.assign(globalThis, { window: Object.assign(globalThis, { location, history }) });
  let loaded!: typeof import('./links.web');
  jest.isolateModules(() => {
    loaded = jest.requireActual('./links.web');
  });
  return loaded.links;
}

test.each([
  ['/activate/ann%40example.com/4f2a', true],
  ['/change-password/ann@example.com/4f2a', true],
  ['/amenities', true],
  ['/building/amenities', true],
  ['/', false],
  ['/sign-in', false],
  ['/activate', false],
  ['/profile/ann@example.com/4f2a', false],
])('the address %s is a link into the app: %s', async (path, isLink) => {
  history.replaceState.mockClear();
  const links = openPage(path);
  expect(await links.getInitialLink()).toBe(isLink ? `https://app.example${path}` : null);
  // Nothing personal stays in the address bar.
  expect(history.replaceState.mock.calls).toEqual(isLink ? [[null, '', '/']] : []);
});

test('a page that is loaded anew comes back to the link that is being followed', async () => {
  const kept = new Map<string, string>();
  const sessionStorage = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
    removeItem: (key: string) => kept.delete(key),
  };
  Object.assign(globalThis, { sessionStorage });
  const link = 'https://app.example/change-password/ann@example.com/4f2a';
  openPage('/ChangePasswordAuth').keepForReload(link);
  expect(await openPage('/ChangePasswordAuth').getInitialLink()).toBe(link);
  openPage('/Main').keepForReload(null);
  expect(await openPage('/Main').getInitialLink()).toBeNull();
});
