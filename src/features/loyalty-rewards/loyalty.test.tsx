import { act, screen, waitFor } from '@testing-library/react-native';
import { getDraft } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { storage } from '@/platform/storage';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { proofDraft } from './activities/submitProof';
import type { ClaimableReward } from './records';

let sandbox: ReturnType<typeof startSandbox>;
const setItem = storage.setItem;
beforeEach(() => {
  sandbox = startSandbox({ isContrary: true });
});
afterEach(async () => {
  storage.setItem = setItem;
  await leaveApp();
});

const MAYA = 101;
/** What Maya has been congratulated for, so that the dashboard begins with news alone. */
const congratulated = (...ids: number[]) =>
  storage.setItem(
    DeviceStorageKeys.COMPLETED_ACTIVITIES,
    JSON.stringify(Object.fromEntries(ids.map((id) => [id, true]))),
  );
const openDashboard = () => openScreen('resident', SCREEN_NAMES.APP_LOYALTY_DASHBOARD);
const requestsTo = (path: string) =>
  sandbox.requests.filter(({ url }) => new URL(url).pathname === path);

describe('the dashboard', () => {
  test('congratulates for an approved proof, then for the last of the levels that it has led to', async () => {
    const { rewards } = sandbox.world;
    rewards.prove(MAYA, 32, 'Ada, 1207');
    rewards.judge(rewards.proofs[1], 'approved');
    await congratulated(37, 38);
    sandbox.next({ path: '/api/loyalty/client/levelup', lose: true });
    await openDashboard();
    await see(/received 1000 point\(s\) for completing Bring a new neighbor/);
    await press('Close');
    await see('Level 14 "Silver Courtyard"');
    await press('Get Your $10 reward');
    await see('$82.5');
  });

  test('asks once for a level that the server does not give yet', async () => {
    const { rewards } = sandbox.world;
    rewards.prove(MAYA, 32, 'Ada, 1207');
    rewards.judge(rewards.proofs[1], 'approved');
    rewards.climb = () => {};
    await congratulated(32, 37, 38);
    await openDashboard();
    await press('All levels');
    await see('Silver Lobby');
    expect(requestsTo('/api/loyalty/client/levelup')).toHaveLength(1);
    expect(screen.queryByText(/You unlocked/)).toBeNull();
  });

  test('still congratulates while the building gives no points', async () => {
    sandbox.world.settings[1].loyalty.isPointsAccumulationEnabled = false;
    await congratulated(37);
    await openDashboard();
    await see(/received 800 point\(s\)/);
    await press('Close');
    await see(/currently not awarding points/);
    expect(screen.queryByText('View all')).toBeNull();
    expect(await button(/Get 10 points: Discover a perk/)).toBeDisabled();
  });

  test.each(['settings/building/1', 'client/info', 'levels'])(
    'shows no balance and no pause when %s could not be loaded, and can try again',
    async (path) => {
      sandbox.next({
        path: `/api/loyalty/${path}`,
        status: 500,
        message: 'Out of order',
        times: 2,
      });
      await congratulated(37, 38);
      await openDashboard();
      await see('Out of order');
      expect(screen.queryByText(/\$0|paused/)).toBeNull();
      sandbox.clearTroubles();
      await press('Try again');
      await see('$62.5');
    },
  );
});

describe('a claim', () => {
  const open = async (id: number) => {
    await openScreen('resident', SCREEN_NAMES.APP_REWARDS);
    const reward = sandbox.world.rewards.rewards.find((one) => one.id === id) as ClaimableReward;
    await press(`Claim Reward: ${reward.name}`);
    await see('$62.5');
  };
  const claim = async (value: string) => {
    await type('$ Enter value', value);
    await press('Claim Reward');
  };

  test('sends whole cents, and only amounts within the bounds and the balance', async () => {
    await open(2);
    await claim('1,250');
    await see('Please enter a valid amount');
    for (const [value, problem] of [
      ['4', /less than the minimum value \(\$5\)/],
      ['51', /greater than the maximum value \(\$50\)/],
    ] as const) {
      await claim(value);
      await press('Confirm');
      await see(problem);
    }
    await claim('19,99');
    await press('Confirm');
    await see('You successfully redeemed $19.99');
    const [claimed] = requestsTo('/api/loyalty/client/reward');
    expect(await claimed.json()).toEqual({ type: 'external', rewardId: 2, value: 1999 });
    await see('$42.51');
  });

  test('names the value with its bonus, and who has to approve it', async () => {
    sandbox.world.settings[1].loyalty.requiresApproval = true;
    await open(3);
    await claim('62.51');
    await see(/redeem \$68.76 for the Bistro voucher\? .* property manager for approval\.$/);
    await press('Confirm');
    await see("Redemption value couldn't be more than your current balance");
    await claim('40');
    await press('Confirm');
    await see("You've submitted your redemption request for review");
  });

  test('that waits for approval since its page was opened says so', async () => {
    await open(2);
    await claim('10');
    sandbox.world.settings[1].loyalty.requiresApproval = true;
    await press('Confirm');
    await see("You've submitted your redemption request for review");
  });

  test('counts as sent when only its answer got lost', async () => {
    await open(2);
    sandbox.next({ path: '/api/loyalty/client/reward', method: 'POST', lose: true });
    await claim('10');
    await press('Confirm');
    await see('You successfully redeemed $10');
    expect(sandbox.world.rewards.claims).toHaveLength(6);
  });

  test('that failed is not taken for the one from another phone', async () => {
    await open(2);
    sandbox.world.rewards.claim(MAYA, 2, 1000, false);
    sandbox.next({ path: '/api/loyalty/client/reward', method: 'POST', status: 500 });
    await claim('10');
    await press('Confirm');
    await see(/We don’t know whether your reward was claimed/);
    expect(screen.queryByText(/successfully/)).toBeNull();
  });
});

test('takes a proof that the server has for a success, though its answer and its mark get lost', async () => {
  await congratulated(37, 38);
  await openDashboard();
  await press(/Get 20 points: Share a recycling tip/);
  expect(await button('Send')).toBeDisabled();
  await type('Activity Approval Text', 'Flatten it');
  storage.setItem = () => Promise.reject(new Error('Full'));
  sandbox.next({ path: '/api/loyalty/client/submit-activity', lose: true });
  await press('Send');
  await see(/received 20 point\(s\) for completing Share a recycling tip/);
});

test('keeps a proof that was not taken, also when its page is left', async () => {
  await congratulated(37, 38);
  await openDashboard();
  await press(/Get 20 points: Share a recycling tip/);
  await type('Activity Approval Text', 'Flatten it');
  sandbox.next({ path: '/api/loyalty/client/submit-activity', status: 500 });
  await press('Send');
  await act(() => NavigationService.goBack());
  await press(/Get 20 points: Share a recycling tip/);
  expect(screen.getByLabelText('Activity Approval Text')).toHaveProp('value', 'Flatten it');

  // It has arrived after all, and nothing waits any more.
  const { rewards } = sandbox.world;
  const { id = 0 } = rewards.activities.find(({ name }) => /recycling tip/.test(name)) ?? {};
  expect(getDraft(proofDraft(id))).toBeDefined();
  rewards.prove(MAYA, id, 'Flatten it');
  await act(() => NavigationService.goBack());
  await act(async () => outdated('loyalty'));
  await waitFor(() => expect(getDraft(proofDraft(id))).toBeUndefined());
});

test('asks for no proof where it does not know the method, and opens without a description', async () => {
  await congratulated(37, 38);
  const tip = sandbox.world.rewards.activities.find(({ name }) => /recycling tip/.test(name));
  Object.assign(tip ?? {}, { verificationMethod: 'none', description: null });
  await openDashboard();
  await press(/Get 20 points: Share a recycling tip/);
  expect(await button('Send')).toBeEnabled();
});

test('lists claimed rewards by what has become of them', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_REWARDS);
  await press('My Rewards', 'tab');
  await see('Pending Approval');
  const titles = screen.getAllByRole('header').map(({ props }) => props.children);
  expect(titles.slice(0, 5)).toEqual([
    'Active',
    'Pending Approval',
    'Declined',
    'Redeemed',
    'Expired',
  ]);
  await press('Declined: Apartment cleaning');
  await see(/^The redemption was declined/);
});

test('puts the history under the months of the building', async () => {
  sandbox.world.rewards.historyOf = () => [
    { createdAt: Date.parse('2026-03-01T05:30:00Z'), text: 'First', type: 'points-earned' },
    { createdAt: Date.parse('2026-03-01T06:30:00Z'), text: 'Second', type: 'level-reached' },
  ];
  await openScreen('resident', SCREEN_NAMES.APP_ACTIVITY_HISTORY);
  await see('28 February, 11:30 PM');
  expect(screen.getAllByText(/^(March|February) |^(First|Second)$/).length).toBe(4);
});
