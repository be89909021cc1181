import { waitFor } from '@testing-library/react-native';
import { getBuildingData } from '@/core/building/state';
import { beginTry, keepDraft } from '@/core/forms/drafts';
import { logout } from '@/core/session/actions';
import { store } from '@/shell/store';
import { codeFrom, startDoors } from '@/testing/doors';
import { signInAs } from '@/testing/signInAs';
import { setButterflymxAccessToken } from '../state/keylessAccess';
import { getButterflyMXAccessToken, getButterflyMXKeychains } from '../vendors/butterflymx/api';
import { holdToken } from '../vendors/keptLogins';
import { EMPTY_KEYCHAIN, KEYCHAIN_DRAFT } from './keychainForm';
import { makeKeychain } from './makeKeychain';

afterEach(() => store.dispatch(logout()));

test.each([
  ['was made once', { lose: true }, 1, undefined],
  ['was not made', { status: 503 }, 0, /We don't know whether the key was made/],
  ['was refused', { status: 422, times: 2 }, 0, /The key creation operation failed/],
])('after a lost answer the app knows that the key %s', async (_, trouble, count, message) => {
  const sandbox = startDoors();
  await signInAs('resident');
  await store.dispatch(getBuildingData());
  const tokens = await getButterflyMXAccessToken(
    await codeFrom(sandbox, 'butterflymx/oauth/authorize?'),
  );
  store.dispatch(setButterflymxAccessToken(tokens.accessToken));
  holdToken('bmx', tokens.refreshToken);

  sandbox.next({ path: '/sandbox/butterflymx/v3/keychains', method: 'POST', ...trouble });
  const endDate = new Date(Date.now() + 24 * 60 * 60_000);
  const values = { ...EMPTY_KEYCHAIN, preset: 'one_time', name: 'Sitter', endDate } as const;
  const making = store.dispatch(makeKeychain({ ...values, doorIds: [], weekdays: [] }, [], 'UTC'));
  if (message) await expect(making).rejects.toThrow(message);
  else expect((await making).attributes.name).toBe('Sitter');
  if (count) {
    // The app has ended before the answer.
    keepDraft(KEYCHAIN_DRAFT, values);
    beginTry(KEYCHAIN_DRAFT)('lost');
    await store.dispatch(makeKeychain({ ...values, doorIds: [], weekdays: [] }, [], 'UTC'));
  }
  await waitFor(async () => {
    const keychains = await getButterflyMXKeychains(tokens.accessToken);
    expect(keychains.filter(({ attributes }) => attributes.name === 'Sitter')).toHaveLength(count);
  });
});
