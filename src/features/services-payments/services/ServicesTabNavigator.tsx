import { createTabs } from '@/components/tabs/createTabs';
import { Appointments } from './Appointments';
import { ServiceList } from './ServiceList';

const { Tabs, Tab } = createTabs<{ AllServices: undefined; Appointments: undefined }>();

/** What can be booked in the building, and what is. */
export const ServicesTabNavigator = () => (
  <Tabs isLazy>
    <Tab name="AllServices" component={ServiceList} options={{ title: 'All services' }} />
    <Tab name="Appointments" component={Appointments} />
  </Tabs>
);
