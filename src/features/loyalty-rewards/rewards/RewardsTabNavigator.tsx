import { createTabs } from '@/components/tabs/createTabs';
import { ClaimRewards } from './ClaimRewards';
import { MyRewards } from './MyRewards';

const { Tabs, Tab } = createTabs<{ 'Claim Rewards': undefined; 'My Rewards': undefined }>();

/** The rewards to claim and those that were claimed. */
export const RewardsTabNavigator = () => (
  <Tabs isLazy>
    <Tab name="Claim Rewards" component={ClaimRewards} />
    <Tab name="My Rewards" component={MyRewards} />
  </Tabs>
);
