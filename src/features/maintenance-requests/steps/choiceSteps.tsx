import { getOptions, type Option } from '../data/options';
import {
  maintenanceRequestValidation as rules,
  maintenanceRequestValidationAdvanced as moreRules,
} from '../data/validation';
import { NO_PROBLEMS } from '../data/values';
import { ChoiceStep } from './ChoiceStep';
import type { StepProps } from './step';

/* Each offers what `getOptions` lists for its field. */

export const MaintenanceRequestLocationTypeForm = (step: StepProps) => (
  <ChoiceStep
    {...step}
    field="locationType"
    rules={moreRules.locationType}
    choose={({ value }) => ({
      locationType: Number(value),
      // Only Entrata's places belong to a type.
      ...(step.params.choices?.system === 'entrata' && { issueLocation: 0, problem: '' }),
    })}
  />
);

export const MaintenanceRequestCommonAreaForm = (step: StepProps) => (
  <ChoiceStep {...step} field="commonArea" rules={moreRules.requiredString} />
);

export const MaintenanceRequestAdditionalConfigurationCategoryForm = (step: StepProps) => (
  <ChoiceStep
    {...step}
    field="category"
    rules={rules.category}
    choose={({ value }) => ({
      category: String(value),
      subcategory: '',
      problem: '',
      issue: '',
      maintenanceIssueLocation: '',
    })}
  />
);

export const MaintenanceRequestCategoryForm = (step: StepProps) => (
  <ChoiceStep {...step} field="category" rules={rules.category} />
);

export const MaintenanceRequestSubcategoryForm = (step: StepProps) => (
  <ChoiceStep {...step} field="subcategory" rules={rules.category} />
);

export const MaintenanceRequestProblemForm = (step: StepProps) => (
  <ChoiceStep
    {...step}
    field="problem"
    rules={moreRules.problem}
    choose={({ value }) => ({ problem: String(value), issue: '' })}
  />
);

export const MaintenanceRequestIssueForm = (step: StepProps) => (
  <ChoiceStep {...step} field="issue" rules={moreRules.issue} />
);

/** Where the trouble is. Salesforce and ResMan keep that in fields of their own. */
export function MaintenanceRequestIssueLocationsForm(step: StepProps) {
  const { choices, maintenanceRequest } = step.params;
  const named = { ...step, name: 'issueLocation' };

  if (choices?.system === 'salesforce') {
    const choose = ({ value }: Option) => {
      const area = { maintenanceIssueLocation: String(value) };
      const { problem = [] } = getOptions(choices, { ...maintenanceRequest, ...area });
      return { ...area, problem: problem.length > 0 ? '' : NO_PROBLEMS };
    };
    return (
      <ChoiceStep
        {...named}
        field="maintenanceIssueLocation"
        rules={moreRules.requiredString}
        choose={choose}
      />
    );
  }
  if (choices?.system === 'resman') {
    // Several can be chosen.
    const toggle = ({ label }: Option, { location }: { location: string[] }) => ({
      location: location.includes(label)
        ? location.filter((area) => area !== label)
        : [...location, label],
    });
    return <ChoiceStep {...named} field="location" rules={moreRules.location} choose={toggle} />;
  }
  return (
    <ChoiceStep
      {...named}
      field="issueLocation"
      rules={[
        ...moreRules.issueLocation,
        (location) => Number(location) === 0 && 'Issue location cannot be 0',
      ]}
      choose={({ value }) => ({
        issueLocation: value,
        ...(choices?.system === 'entrata' && { problem: '' }),
      })}
    />
  );
}

export const MaintenanceRequestPriorityForm = (step: StepProps) => (
  <ChoiceStep {...step} field="priority" rules={moreRules.priority} />
);

export const MaintenanceRequestBestTimesToPerformForm = (step: StepProps) => (
  <ChoiceStep {...step} field="bestTimesToPerform" rules={moreRules.requiredString} />
);

/** A yes or no to the question that was pressed. */
export const MaintenanceBooleanForm = (step: StepProps) => (
  <ChoiceStep
    {...step}
    field={step.params.requiredParam ?? 'covid'}
    rules={moreRules.requiredString}
    name="boolean"
  />
);

export const MaintenanceRequestRequestTypeForm = (step: StepProps) => (
  <ChoiceStep {...step} field="requestType" rules={moreRules.locationType} />
);
