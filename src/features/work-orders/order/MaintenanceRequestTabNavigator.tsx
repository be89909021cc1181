import { createTabs } from '@/components/tabs/createTabs';
import type { ScreenProps } from '@/core/navigation';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { Activity } from './Activity';
import { StaffMaintenanceRequestDetails } from './StaffMaintenanceRequestDetails';

export type WorkOrderParams = {
  maintenanceId: number | string;
  /** As the list has it, to show until the server has answered. */
  maintenanceRequest?: MaintenanceRequestRecord;
};

declare module '@/core/navigation/params' {
  interface ScreenParams {
    StaffRequestMaintenance: WorkOrderParams;
  }
}

const { Tabs, Tab } = createTabs<{ Details: WorkOrderParams; Activity: WorkOrderParams }>();

/** One work order: what there is to do, and what has been done. */
export const MaintenanceRequestTabNavigator = ({
  route,
}: ScreenProps<'StaffRequestMaintenance'>) => (
  <Tabs>
    <Tab name="Details" component={StaffMaintenanceRequestDetails} initialParams={route.params} />
    <Tab name="Activity" component={Activity} initialParams={route.params} />
  </Tabs>
);
