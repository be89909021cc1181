/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const inspectionScreens = {
  Checklists: null,
  ChecklistInspection: null,
  ChecklistInspectionInvestigate: null,
  ChecklistGuidedInspectionInvestigate: null,
  ChecklistSignatureAddition: null,
  ChecklistFinalView: null,
  InspectionsTabNavigator: null,
  SingleInternalInspection: null,
  CompleteInternalInspection: null,
  GuidedInspectionInvestigate: null,
  NotGuidedInspectionInvestigate: null,
  ScheduleInternalInspection: null,
  SelectTempInternalInspection: null,
  InspectionFinalView: null,
  CameraView: null,
};
