import { useDraft } from '@/core/forms/drafts';
import { isWork } from '@/core/forms/isWork';
import { errorsOf } from '@/core/forms/useForm';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getRequestBuilding, getRequestBuildings, isManagement } from '../data/buildings';
import { MaintenanceRequestLocationType } from '../data/constants';
import { useMaintenanceChoices } from '../data/useMaintenanceChoices';
import { useYardiPhases } from '../data/useYardiPhases';
import {
  getValidationSchema,
  maintenanceRequestValidation as rules,
  maintenanceRequestValidationAdvanced as moreRules,
  type MaintenanceRequestValues,
} from '../data/validation';
import { NEW_VALUES, NOTHING_CHOSEN } from '../data/values';

type Values = MaintenanceRequestValues;
/** What was chosen lies by what stands for the lists that it was chosen from. */
export type Draft = { values: Values; chosen: Record<string, Partial<Values>> };
const NOTHING: Draft = { values: NEW_VALUES, chosen: {} };

/** A fault told in two words is worth a question, too. */
const WRITTEN = ['description', 'briefDescription', 'entryNote'] as const;
export const isWritten = (values: Values, kept = NEW_VALUES) =>
  isWork(values, kept) ||
  WRITTEN.some((field) => values[field] !== '' && values[field] !== kept[field]);

const chosenIn = (values: Values): Partial<Values> =>
  Object.fromEntries(
    Object.keys(NOTHING_CHOSEN).map((field) => [field, values[field as keyof Values]]),
  );

/** The values of a new request, and what its building offers to choose from. */
export function useNewRequest(place: string) {
  const user = useAppSelector(selectUserData);
  const [draft, setDraft, isMine] = useDraft(place, NOTHING, ({ values }) => isWritten(values));
  const { buildingId, simpleResident } = draft.values;
  const { choices, key, ...loading } = useMaintenanceChoices({
    buildingId,
    entrataPropertyId: simpleResident?.entrataPropertyId,
  });

  // What was chosen from other lists means nothing here, and must be neither seen nor sent. It comes
  // back with its lists, as after a failure of theirs.
  const lists = String(key);
  const valuesIn = (now: Draft) => ({ ...now.values, ...(now.chosen[lists] ?? NOTHING_CHOSEN) });
  const values = valuesIn(draft);
  const change = (changes: Partial<Values>) =>
    setDraft((now) => {
      const next = { ...valuesIn(now), ...changes };
      return { values: next, chosen: { ...now.chosen, [lists]: chosenIn(next) } };
    });

  const isForOthers = isManagement(user?.user.role);
  const building = getRequestBuilding(user, buildingId);
  const hasPhases = isForOthers && choices?.system === 'yardi';
  const { phases, error: phasesError } = useYardiPhases((hasPhases && building?.id) || null);
  useFailureMessage(phasesError);

  const isForUnit = values.requestType === MaintenanceRequestLocationType.unit;
  const errors = errorsOf(
    {
      ...getValidationSchema(choices?.system),
      ...(isForOthers && getRequestBuildings(user).length > 1 && { buildingId: rules.building }),
      ...(isForOthers && isForUnit && { simpleResident: moreRules.simpleResident }),
    },
    values,
  );

  return {
    values,
    change,
    isMine,
    choices,
    ...loading,
    phases,
    isValid: !loading.isLoading && Object.keys(errors).length === 0,
  };
}
