import type { ScreenProps } from '@/core/navigation';
import { OpenRoom } from '../rooms/OpenRoom';
import { useChecklistRooms } from './useChecklistRooms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChecklistInspectionInvestigate: {
      selectedRoomId: number;
      revisionMode?: boolean;
      checklistId?: number;
    };
  }
}

/** A room of a checklist without guidance. */
export function ChecklistInspectionInvestigate({
  navigation,
  route,
}: ScreenProps<'ChecklistInspectionInvestigate'>) {
  const { selectedRoomId, revisionMode = false, checklistId } = route.params;
  const { checklist, record } = useChecklistRooms(checklistId, { starts: true });

  if (!record) return null;
  return (
    <OpenRoom
      record={record}
      roomId={selectedRoomId}
      revisionMode={revisionMode}
      openRoom={(roomId) => navigation.setParams({ selectedRoomId: roomId })}
      onFinish={() =>
        navigation.replace('ChecklistSignatureAddition', {
          checklistId: record.id,
          isGuided: checklist.isGuided,
          revisionMode,
          name: checklist.name,
        })
      }
    />
  );
}
