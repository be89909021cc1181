import { createTabs } from '@/components/tabs/createTabs';
import { COLOR_BLACK_600 } from '@/components/theme/tokens';
import { Access } from './Access';
import { Calls } from './Calls';

const { Tabs, Tab } = createTabs<{ Calls: undefined; Access: undefined }>();

/** What the intercom has noted for the resident. */
export const KeylessActivityHistory = () => (
  <Tabs tint={COLOR_BLACK_600}>
    <Tab name="Calls" component={Calls} />
    <Tab name="Access" component={Access} />
  </Tabs>
);
