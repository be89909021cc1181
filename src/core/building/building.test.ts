import { endSession } from '@/core/session/signOut';
import { store } from '@/shell/store';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { getBuildingData, selectBuildingFeedFlags } from './state';

test('of two loads at once the first answer counts until the second comes', async () => {
  const sandbox = startSandbox();
  await signInAs('resident');
  for (const delay of [50, 300]) sandbox.next({ path: '/api/building', delay });
  const first = store.dispatch(getBuildingData());
  const second = store.dispatch(getBuildingData());
  await first;
  expect(selectBuildingFeedFlags(store.getState()).homepageAvailable).toBe(true);
  expect(store.getState().building.loading).toBe(true);
  await second;
  expect(store.getState().building.loading).toBe(false);
  await store.dispatch(endSession());
});
