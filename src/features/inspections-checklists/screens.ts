import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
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
  InspectionsTabNavigator: page(
    () => import('./inspections/InspectionsTabNavigator'),
    'InspectionsTabNavigator',
  ),
  SingleInternalInspection: page(
    () => import('./inspections/SingleInternalInspection'),
    'SingleInternalInspection',
  ),
  CompleteInternalInspection: page(
    () => import('./inspections/CompleteInternalInspection'),
    'CompleteInternalInspection',
  ),
  GuidedInspectionInvestigate: page(
    () => import('./inspections/GuidedInspectionInvestigate'),
    'GuidedInspectionInvestigate',
  ),
  NotGuidedInspectionInvestigate: page(
    () => import('./inspections/NotGuidedInspectionInvestigate'),
    'NotGuidedInspectionInvestigate',
  ),
  ScheduleInternalInspection: page(
    () => import('./inspections/schedule/ScheduleInternalInspection'),
    'ScheduleInternalInspection',
  ),
  SelectTempInternalInspection: page(
    () => import('./inspections/SelectTempInternalInspection'),
    'SelectTempInternalInspection',
  ),
  InspectionFinalView: page(
    () => import('./inspections/InspectionFinalView'),
    'InspectionFinalView',
  ),
  CameraView: page(() => import('./camera/CameraView'), 'CameraView'),
};
