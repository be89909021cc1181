import '@/core/navigation/params';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    Tasks: { congratulationTextInitialValue?: string } | undefined;
    ChecklistInspection: { revisionMode?: boolean } | undefined;
    ChecklistInspectionInvestigate: { selectedRoomId: number; revisionMode?: boolean };
    ChecklistGuidedInspectionInvestigate: {
      selectedRoomId: number;
      revisionMode?: boolean;
      showSpecificRoomItemId?: number;
    };
    ChecklistSignatureAddition: { revisionMode?: boolean; name: string };
    ChecklistFinalView: { name: string; description: string };
    GuidedInternalInspectionInvestigate: {
      selectedRoomId: number;
      showSpecificRoomItemId?: number;
    };
    NotGuidedInternalInspectionInvestigate: { selectedRoomId: number };
    ScheduleInternalInspection: { option: unknown; template: unknown };
    SelectTempInternalInspection: { option: unknown };
    APP_INSPECTION_FINAL_VIEW: { name: string };
    APP_CAMERA_VIEW: {
      inspectionId: number;
      roomId: number;
      roomItem: unknown;
      destination?: 'Checklist';
    };
  }
}
