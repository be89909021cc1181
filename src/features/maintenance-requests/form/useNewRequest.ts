import { useState } from 'react';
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
import { NOTHING_CHOSEN } from '../data/values';

type Values = MaintenanceRequestValues;
/** What the form begins with, and what stands for the lists that it was chosen from. */
export type Start = { values: Values; key: string | null };

type Lists = { key: string | null; chosen: Record<string, Partial<Values>> };

const chosenIn = (values: Values): Partial<Values> =>
  Object.fromEntries(
    Object.keys(NOTHING_CHOSEN).map((field) => [field, values[field as keyof Values]]),
  );

/** The values of a new request, and what its building offers to choose from. */
export function useNewRequest(start: Start) {
  const user = useAppSelector(selectUserData);
  const [values, setValues] = useState(start.values);
  const { buildingId, simpleResident, requestType } = values;
  const { choices, key, ...loading } = useMaintenanceChoices({
    buildingId,
    entrataPropertyId: simpleResident?.entrataPropertyId,
  });

  // What was chosen from other lists means nothing here, and must be neither seen nor sent. It comes
  // back with its lists, as after a failure of theirs.
  const [lists, setLists] = useState<Lists>({ key: start.key, chosen: {} });
  if (!loading.isLoading && key !== lists.key) {
    const chosen = { ...lists.chosen, [String(lists.key)]: chosenIn(values) };
    setLists({ key, chosen });
    setValues({ ...values, ...(chosen[String(key)] ?? NOTHING_CHOSEN) });
  }

  const isForOthers = isManagement(user?.user.role);
  const building = getRequestBuilding(user, buildingId);
  const hasPhases = isForOthers && choices?.system === 'yardi';
  const { phases, error: phasesError } = useYardiPhases((hasPhases && building?.id) || null);
  useFailureMessage(phasesError);

  const isForUnit = requestType === MaintenanceRequestLocationType.unit;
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
    change: (changes: Partial<Values>) => setValues((before) => ({ ...before, ...changes })),
    choices,
    ...loading,
    phases,
    isValid: !loading.isLoading && Object.keys(errors).length === 0,
  };
}
