const stored = new Map<string, string>();
const reload = jest.fn();
const style = { display: '' };

beforeAll(() => {
  const localStorage = {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
    removeItem: (key: string) => stored.delete(key),
  };
  const document = { documentElement: { style } };
  const location = { reload };
  Object.assign(globalThis, { localStorage, document, location, addEventListener: () => {} });
});

test('a page whose person has left in another tab acts for nobody, and loads anew', async () => {
  jest.useFakeTimers();
  stored.set('@session_token', 'maya');
  const { browserStore } = jest.requireActual<typeof import('./browserStore')>('./browserStore');
  await browserStore.setItem('@session_token', 'maya again');
  expect(await browserStore.getItem('@session_token')).toBe('maya again');

  // The browser hasn't told of it yet.
  stored.set('@session_token', 'neighbour');
  const answered = jest.fn();
  browserStore.getItem('@session_token').then(answered);
  browserStore.setItem('persist:root', 'maya').then(answered);
  await jest.advanceTimersByTimeAsync(1000);
  expect(answered).not.toHaveBeenCalled();
  expect(stored.has('persist:root')).toBe(false);
  expect(style.display).toBe('none');
  expect(reload).toHaveBeenCalledTimes(1);
});
