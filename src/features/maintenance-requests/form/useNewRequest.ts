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
import { NEW_VALUES, NOTHING_CHOSEN } from '../data/values';

/** The values of a new request, and what its building offers to choose from. */
export function useNewRequest() {
  const user = useAppSelector(selectUserData);
  const [values, setValues] = useState(NEW_VALUES);
  const { buildingId, simpleResident, requestType } = values;
  const { choices, key, ...loading } = useMaintenanceChoices({
    buildingId,
    entrataPropertyId: simpleResident?.entrataPropertyId,
  });

  // What was chosen from other lists means nothing here, and must be neither seen nor sent.
  const [chosenFor, setChosenFor] = useState(key);
  if (!loading.isLoading && key !== chosenFor) {
    setChosenFor(key);
    setValues({ ...values, ...NOTHING_CHOSEN });
  }

  const isForOthers = isManagement(user?.user.role);
  const building = getRequestBuilding(user, buildingId);
  const hasPhases = isForOthers && choices?.system === 'yardi';
  const { phases, error: phasesError } = useYardiPhases((hasPhases && building?.id) || null);
  useFailureMessage(phasesError, true);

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
    change: (changes: Partial<MaintenanceRequestValues>) =>
      setValues((before) => ({ ...before, ...changes })),
    choices,
    ...loading,
    phases,
    isValid: !loading.isLoading && Object.keys(errors).length === 0,
  };
}
