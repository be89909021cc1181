import { COLOR_BLACK_100, COLOR_GREEN_500, COLOR_ORANGE_400 } from '@/components/theme/tokens';

const colors: Record<string, string | undefined> = {
  Canceled: COLOR_BLACK_100,
  Finished: COLOR_GREEN_500,
  Completed: COLOR_GREEN_500,
};

/** The colour of the badge that shows how far a maintenance request is. */
export const getMaintenanceRequestStatusBackgroundColor = (status?: string | null) =>
  colors[status ?? ''] ?? COLOR_ORANGE_400;
