import type { ScreenProps } from '@/core/navigation';
import { MoveChecklist } from './MoveChecklist';
import { TaskChecklist } from './task/TaskChecklist';
import { useOpenChecklist } from './useOpenChecklist';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChecklistInspection:
      | {
          /** The property management has sent it back. */
          revisionMode?: boolean;
          checklistId?: number;
        }
      | undefined;
  }
}

/** What a resident works through: a task's form, or the rooms of an apartment. */
export function ChecklistInspection({ navigation, route }: ScreenProps<'ChecklistInspection'>) {
  const { checklistId, revisionMode = false } = route.params ?? {};
  const checklist = useOpenChecklist(checklistId);

  if (checklist?.type === 'task') return <TaskChecklist navigation={navigation} task={checklist} />;
  if (checklist?.type === 'move-in' || checklist?.type === 'move-out') {
    return <MoveChecklist {...{ navigation, checklist, revisionMode }} />;
  }
  return null;
}
