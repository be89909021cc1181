import { createTabs } from '@/components/tabs/createTabs';
import { SCREEN_NAMES } from '@/core/navigation';
import { Feed } from './Feed';

const { Tabs, Tab } = createTabs<{ SocialFeed: undefined; MarketplaceFeed: undefined }>();

/** Both feeds of a building that has both. */
export const FeedTabNavigator = () => (
  <Tabs isLazy>
    <Tab name={SCREEN_NAMES.APP_SOCIAL_FEED} component={Feed} options={{ title: 'Social' }} />
    <Tab
      name={SCREEN_NAMES.APP_MARKETPLACE_FEED}
      component={Feed}
      options={{ title: 'Marketplace' }}
    />
  </Tabs>
);
