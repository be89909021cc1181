import { useState } from 'react';
import { createTabs } from '@/components/tabs/createTabs';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { useAppSelector } from '@/core/store';
import { Tabs } from '@/core/utils/constants';
import {
  selectMaintenanceRequestsFilterSearch,
  selectTabCountStatuses,
} from '../state/maintenanceRequestsFilter';
import { ThirdPartyMaintenance } from './ThirdPartyMaintenance';

const { Tabs: TabBar, Tab } = createTabs<Record<Tabs, undefined>>();

/** The work orders of the staff: a list for each tab, and one search for all three. */
export function MaintenanceTabNavigator() {
  const { pendingCount, scheduledCount, completedCount } = useAppSelector(selectTabCountStatuses);
  const [search, setSearch] = useState(useAppSelector(selectMaintenanceRequestsFilterSearch()));
  useLooksByItself('maintenance', 5);

  const tab = (type: Tabs, count = 0) => (
    <Tab name={type} options={{ title: `${type} (${count})` }}>
      {() => <ThirdPartyMaintenance type={type} search={search} setSearch={setSearch} />}
    </Tab>
  );
  return (
    <TabBar isLazy>
      {tab(Tabs.Pending, pendingCount)}
      {tab(Tabs.Scheduled, scheduledCount)}
      {tab(Tabs.Completed, completedCount)}
    </TabBar>
  );
}
