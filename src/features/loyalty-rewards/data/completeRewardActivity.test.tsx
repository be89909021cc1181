import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { getBuildingData, setBuilding } from '@/core/building/state';
import { hideMessage, useFlashMessage } from '@/core/flashMessage';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { signIn } from '@/core/session/actions';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { dropPendingAnswers } from '@/core/store';
import { configureStore } from '@/core/store/configureStore';
import { storage } from '@/platform/storage';
import { startSandbox } from '@/testing/sandbox';
import { Congratulations } from '../Congratulations';
import type { ActivityAlias } from '../records';
import { setLoyaltySettings } from '../state/loyalty';
import { loadRewards } from '../state/rewards';
import { completeRewardActivity } from './completeRewardActivity';
import { closeCongratulation, congratulate, useCongratulation } from './congratulations';
import { useAvailableRewardPoints } from './useAvailableRewardPoints';

const PERKS = 'perks:open';
const RUNNING = { isLoyaltySystemEnabled: true, isPointsAccumulationEnabled: true };
const COMPLETION = '/api/loyalty/client/activity/complete';
const CONGRATULATION =
  'Congratulations! You received 10 point(s) for completing Discover a perk activity';

async function signedInResident() {
  const sandbox = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn('email=resident%40example.com&password=Welcome1'));
  await store.dispatch(getBuildingData());
  store.dispatch(setLoyaltySettings(RUNNING));
  await store.dispatch(loadRewards());

  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store as never}>{children}</Provider>
  );
  const see = async (alias: ActivityAlias) => {
    const { result } = await renderHook(
      () => {
        // As the app does beside all screens.
        useBackgroundLoad({ key: ['loyalty/rewards'], load: () => store.dispatch(loadRewards()) });
        return {
          reward: useAvailableRewardPoints(alias),
          notice: useFlashMessage()?.message,
          congratulation: useCongratulation()?.text,
        };
      },
      { wrapper },
    );
    return result;
  };
  return { ...sandbox, store, see };
}

const readCompleted = async () =>
  JSON.parse((await storage.getItem(DeviceStorageKeys.COMPLETED_ACTIVITIES)) ?? '{}');

afterEach(async () => {
  await act(dropPendingAnswers);
  hideMessage();
  await storage.removeItem(DeviceStorageKeys.COMPLETED_ACTIVITIES);
});

test('points are on offer only while everything that decides about them is on', async () => {
  const { store, see } = await signedInResident();
  const { current: perks } = await see(PERKS);
  expect(perks.reward.isAvailableRewardPoints).toBe(perks.reward.currentReward);
  expect(
    (await see('groups:leave-comment:first')).current.reward.isAvailableRewardPoints,
  ).toBeFalsy();

  const paused = { ...RUNNING, isPointsAccumulationEnabled: false };
  const elsewhere = { id: 2, name: 'Quiet Mews' };
  for (const changes of [
    [setLoyaltySettings(paused)],
    [setLoyaltySettings(RUNNING), setBuilding(elsewhere)],
  ]) {
    await act(async () => changes.forEach((change) => store.dispatch(change)));
    expect((await see(PERKS)).current.reward.isAvailableRewardPoints).toBeFalsy();
  }
});

test('a completed activity is congratulated for once, and remembered once that is on the screen', async () => {
  const { store, see } = await signedInResident();
  const seen = await see(PERKS);
  const next = jest.fn();
  const completion = () => store.dispatch(completeRewardActivity(seen.current.reward, next));
  await act(completion);
  await waitFor(() => expect(seen.current.reward.isAvailableRewardPoints).toBe(false));
  expect(seen.current.congratulation).toBe(CONGRATULATION);
  expect(next).not.toHaveBeenCalled();
  expect(await readCompleted()).toEqual({});

  await render(
    <LayerHost>
      <Congratulations />
    </LayerHost>,
  );
  await waitFor(async () => expect(await readCompleted()).toEqual({ 2: true }));
  await act(closeCongratulation);
  expect(next).toHaveBeenCalledTimes(1);
  expect(seen.current.congratulation).toBeUndefined();
  await act(completion);
  expect(next).toHaveBeenCalledTimes(2);
});

test('of one congratulation nothing stays under the next one', async () => {
  congratulate({ text: 'The first year' }, { text: 'The flea market' });
  await render(
    <LayerHost>
      <Congratulations />
    </LayerHost>,
  );
  const partsBeside = (text: string) => screen.getByText(text).parent?.children.length;
  const parts = partsBeside('The first year');
  await act(closeCongratulation);
  expect(partsBeside('The flea market')).toBe(parts);
  await act(closeCongratulation);
});

test('a refused completion is no reason to congratulate, and can be tried again', async () => {
  const { store, next, see } = await signedInResident();
  const seen = await see(PERKS);
  const goOn = jest.fn();
  const complete = () =>
    act(() => store.dispatch(completeRewardActivity(seen.current.reward, goOn)));

  next({ path: COMPLETION, status: 500, message: 'The program rests tonight.' });
  await complete();
  expect(seen.current).toMatchObject({
    notice: 'The program rests tonight.',
    congratulation: undefined,
  });
  expect(goOn).toHaveBeenCalledTimes(1);

  await act(() => store.dispatch(loadRewards()));
  await complete();
  expect(seen.current.congratulation).toBe(CONGRATULATION);
});

test('what was done on another phone is refused once, then no longer on offer', async () => {
  const { store, next, requests, world, see } = await signedInResident();
  const seen = await see(PERKS);
  const resident = world.accounts.find(({ email }) => email === 'resident@example.com')!;
  world.rewards.credit(resident, PERKS);

  const tap = () => store.dispatch(completeRewardActivity(seen.current.reward));
  next({ path: '/api/loyalty/client/app-activities', delay: 100 });
  await act(tap);
  expect(seen.current.notice).toBe('There is nothing to earn with this activity now.');
  await act(tap);
  expect(requests.filter(({ url }) => url.endsWith(COMPLETION))).toHaveLength(1);
  await waitFor(() => expect(seen.current.reward.isAvailableRewardPoints).toBe(false));
});

test('an answer after the sign-out leaves nothing for the next person', async () => {
  const { store, next, see } = await signedInResident();
  const seen = await see(PERKS);
  const goOn = jest.fn();
  next({ path: COMPLETION, delay: 50 });
  await act(async () => {
    const completion = store.dispatch(completeRewardActivity(seen.current.reward, goOn));
    await store.dispatch(endSession());
    await completion;
  });
  expect(seen.current.congratulation).toBeUndefined();
  expect(goOn).not.toHaveBeenCalled();
});
