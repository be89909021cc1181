import { useEffect } from 'react';
import { markCompleted } from './data/completedActivities';
import { closeCongratulation, useCongratulation } from './data/congratulations';
import { DialogNotification } from './DialogNotification';

/**
 * Shows what has earned points, one activity after the other. The app draws it once, above all
 * screens. An activity counts as congratulated for from here on; what nobody has seen comes again
 * with the next visit of the dashboard.
 */
export function Congratulations() {
  const shown = useCongratulation();
  const id = shown?.activityId;
  useEffect(() => {
    if (id !== undefined) void markCompleted(id);
  }, [id]);

  return <DialogNotification text={shown?.text ?? ''} onClose={closeCongratulation} />;
}
