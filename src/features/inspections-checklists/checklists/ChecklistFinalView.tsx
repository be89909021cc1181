import type { ScreenProps } from '@/core/navigation';
import { FinalView } from '../rooms/FinalView';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Either may be empty. */
    ChecklistFinalView: { name: string; description?: string; checklistId?: number };
  }
}

/** The good end of a checklist. */
export const ChecklistFinalView = ({ navigation, route }: ScreenProps<'ChecklistFinalView'>) => (
  <FinalView
    title={
      route.params.name
        ? `"${route.params.name}" Task Completed Successfully!`
        : 'Task Sent for Review!'
    }
    description={route.params.description}
    onClose={() => navigation.popTo('Tasks')}
  />
);
