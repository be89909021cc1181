import type { ComponentType } from 'react';
import * as choices from './choiceSteps';
import * as staff from './staffSteps';
import type { StepProps } from './step';
import * as texts from './textSteps';

/** The steps of the request form, by the `viewMode` that opens them. */
export const STEPS = {
  maintenanceLocationType: choices.MaintenanceRequestLocationTypeForm,
  maintenanceCommonArea: choices.MaintenanceRequestCommonAreaForm,
  maintenanceProblem: choices.MaintenanceRequestProblemForm,
  maintenanceIssue: choices.MaintenanceRequestIssueForm,
  maintenanceIssueLocation: choices.MaintenanceRequestIssueLocationsForm,
  maintenanceAdditionalCategory: choices.MaintenanceRequestAdditionalConfigurationCategoryForm,
  maintenanceCategory: choices.MaintenanceRequestCategoryForm,
  maintenanceSubcategory: choices.MaintenanceRequestSubcategoryForm,
  maintenancePriority: choices.MaintenanceRequestPriorityForm,
  maintenanceBestTimesToPerform: choices.MaintenanceRequestBestTimesToPerformForm,
  maintenanceBoolean: choices.MaintenanceBooleanForm,
  maintenanceRequestType: choices.MaintenanceRequestRequestTypeForm,
  maintenanceDescription: texts.MaintenanceRequestDescriptionForm,
  maintenanceShortDescription: texts.MaintenanceRequestShortDescriptionForm,
  maintenanceEntryNote: texts.MaintenanceRequestEntryNoteForm,
  maintenanceBriefDescription: texts.MaintenanceRequestBriefDescriptionForm,
  maintenanceBuilding: staff.MaintenanceRequestBuildingForm,
  maintenanceYardiPhase: staff.MaintenanceRequestYardiPhaseForm,
  maintenanceResidentOrUnit: staff.MaintenanceRequestResidentOrUnitForm,
  maintenanceAssignee: staff.MaintenanceRequestAssigneeForm,
} satisfies Record<string, ComponentType<StepProps>>;

export type StepName = keyof typeof STEPS;
