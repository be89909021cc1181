import { lazyComponent, page } from '@/components/lazyComponent';

const choices = () => import('./filter/choiceFilters');
const people = () => import('./filter/peopleFilters');

/** The feature's screens, by the names in the shell's table. */
export const workOrderScreens = {
  MaintenanceTabNavigator: page(
    () => import('./lists/MaintenanceTabNavigator'),
    'MaintenanceTabNavigator',
  ),
  MaintenanceFilter: page(() => import('./filter/MaintenanceFilter'), 'MaintenanceFilter'),
  MaintenanceClientFilter: page(people, 'MaintenanceClientFilter'),
  MaintenanceAssigneeFilter: page(people, 'MaintenanceAssigneeFilter'),
  MaintenanceStatusFilter: lazyComponent(() =>
    choices().then((all) => all.MaintenanceStatusFilter),
  ),
  MaintenanceBuildingFilter: lazyComponent(() =>
    choices().then((all) => all.MaintenanceBuildingFilter),
  ),
  MaintenancePriorityFilter: lazyComponent(() =>
    choices().then((all) => all.MaintenancePriorityFilter),
  ),
  MaintenanceYardiFilter: lazyComponent(() => choices().then((all) => all.MaintenanceYardiFilter)),
  MaintenanceDateFilter: page(
    () => import('./filter/MaintenanceDateFilter'),
    'MaintenanceDateFilter',
  ),
  MaintenanceRequestTabNavigator: page(
    () => import('./order/MaintenanceRequestTabNavigator'),
    'MaintenanceRequestTabNavigator',
  ),
  MaintenanceRequestScheduleDateForm: page(
    () => import('./forms/MaintenanceRequestScheduleDateForm'),
    'MaintenanceRequestScheduleDateForm',
  ),
  MaintenanceRequestStatusForm: page(
    () => import('./forms/MaintenanceRequestStatusForm'),
    'MaintenanceRequestStatusForm',
  ),
  RequestDetails: page(() => import('./order/RequestDetails'), 'RequestDetails'),
  RequestMaintenanceNotes: page(
    () => import('./notes/RequestMaintenanceNotes'),
    'RequestMaintenanceNotes',
  ),
  Activity: page(() => import('./order/Activity'), 'Activity'),
};
