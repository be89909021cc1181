import type { ScreenProps } from '@/core/navigation';
import { GuidedRoom } from '../rooms/GuidedRoom';
import type { GuidedPlace } from '../rooms/record';
import { useChecklistRooms } from './useChecklistRooms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChecklistGuidedInspectionInvestigate: GuidedPlace & {
      revisionMode?: boolean;
      checklistId?: number;
    };
  }
}

/** A room of a checklist that leads from item to item. */
export function ChecklistGuidedInspectionInvestigate({
  navigation,
  route,
}: ScreenProps<'ChecklistGuidedInspectionInvestigate'>) {
  const { revisionMode, checklistId } = route.params;
  const { checklist, record } = useChecklistRooms(checklistId);

  if (!record) return null;
  return (
    <GuidedRoom
      record={record}
      place={route.params}
      revisionMode={revisionMode}
      onClose={() =>
        navigation.popTo('ChecklistInspection', { revisionMode, checklistId: record.id })
      }
      onFinish={() =>
        navigation.navigate('ChecklistSignatureAddition', {
          checklistId: record.id,
          isGuided: checklist.isGuided,
          revisionMode,
          name: checklist.name,
        })
      }
    />
  );
}
