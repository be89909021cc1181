import type { MaintenanceRequestRecord } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    RequestMaintenance: {
      /** The step of the form; "default" is the form itself. */
      viewMode: string;
      onGoBack?: () => void;
      maintenanceRequest?: MaintenanceRequestRecord;
      requiredParam?: unknown;
      maintenanceId?: number | string;
    };
  }
}
