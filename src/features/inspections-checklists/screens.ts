import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const inspectionScreens = {
  Checklists: page(() => import('./checklists/Checklists'), 'Checklists'),
  ChecklistInspection: page(
    () => import('./checklists/ChecklistInspection'),
    'ChecklistInspection',
  ),
  ChecklistInspectionInvestigate: page(
    () => import('./checklists/ChecklistInspectionInvestigate'),
    'ChecklistInspectionInvestigate',
  ),
  ChecklistGuidedInspectionInvestigate: page(
    () => import('./checklists/ChecklistGuidedInspectionInvestigate'),
    'ChecklistGuidedInspectionInvestigate',
  ),
  ChecklistSignatureAddition: page(
    () => import('./checklists/ChecklistSignatureAddition'),
    'ChecklistSignatureAddition',
  ),
  ChecklistFinalView: page(() => import('./checklists/ChecklistFinalView'), 'ChecklistFinalView'),
  InspectionsTabNavigator: null,
  SingleInternalInspection: null,
  CompleteInternalInspection: null,
  GuidedInspectionInvestigate: null,
  NotGuidedInspectionInvestigate: null,
  ScheduleInternalInspection: null,
  SelectTempInternalInspection: null,
  InspectionFinalView: null,
  CameraView: page(() => import('./camera/CameraView'), 'CameraView'),
};
