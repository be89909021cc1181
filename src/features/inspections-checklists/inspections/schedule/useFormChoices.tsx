import { useState } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import type { Key } from '@/core/requests/records';
import { useRequest } from '@/core/requests/useRequest';
import { getUnits, getUnitTypes } from '../api';
import type { Option, SelectModalRequest } from '../SelectModal';
import { useAssignees } from '../useAssignees';
import { repeatEvery, type FormState } from './formState';
import type { Choice } from './RenderInputsComponent';

const toOptions = (texts: string[]) => texts.map((text): Option => ({ value: text, label: text }));

/** Options from the server, and what stands in their place until they have come. */
function useOptions(load: () => Promise<string[]>, key: Key | null) {
  const { data, error, isLoading, reload } = useRequest(load, key);
  const failure = error ? <LoadFailure error={error} onRetry={reload} /> : undefined;
  return { data: toOptions(data ?? []), empty: isLoading ? <Loading /> : failure };
}

/** The sheet for each choice of the form. */
export function useFormChoices(
  buildingId: number,
  phases: string[],
  formState: FormState,
  setFormState: (change: (now: FormState) => FormState) => void,
) {
  const { location, frequency, assignedTo } = formState;
  const [search, setSearch] = useState('');
  const units = useOptions(
    async () => {
      const { data } = await getUnits(buildingId, location.phase, search);
      return data.data.map(({ unit }) => unit);
    },
    search ? ['units', buildingId, location.phase, search] : null,
  );
  const unitTypes = useOptions(
    async () => (await getUnitTypes(buildingId)).data,
    buildingId ? ['unitTypes', buildingId] : null,
  );
  const people = useAssignees(buildingId);

  const setLocation = (change: Partial<FormState['location']>) =>
    setFormState((now) => ({ ...now, location: { ...now.location, ...change } }));
  const setFrequency = (change: Partial<FormState['frequency']>) =>
    setFormState((now) => ({ ...now, frequency: { ...now.frequency, ...change } }));

  const choices: Record<Choice, SelectModalRequest> = {
    phase: {
      type: 'list',
      title: 'Select Phase',
      data: toOptions(phases),
      onSelectCallback: (phase: string) => setLocation({ phase, name: null }),
    },
    unit: {
      type: 'list',
      title: 'Select unit',
      search: true,
      onSearchCallback: setSearch,
      ...units,
      onSelectCallback: (name: string) => setLocation({ name }),
    },
    unitTypes: {
      type: 'list',
      title: 'Select Unit Types',
      multichoice: true,
      ...unitTypes,
      selectedData: Array.isArray(location.name) ? location.name : [],
      onSelectCallback: (name: Option[]) => setLocation({ name }),
    },
    assign: {
      type: 'list',
      title: 'Assign',
      multichoice: true,
      ...people,
      selectedData: assignedTo,
      onSelectCallback: (chosen: Option[]) =>
        setFormState((now) => ({ ...now, assignedTo: chosen })),
    },
    repeat: {
      type: 'list',
      title: 'Repeat every',
      data: repeatEvery,
      onSelectCallback: (repeat: string) => setFrequency({ repeat }),
    },
    startDate: {
      type: 'calendar',
      title: 'Select Date',
      data: [{ value: frequency.startDate ?? '', label: '' }],
      maximumDate: frequency.endDate,
      onSelectCallback: (startDate: string) => setFrequency({ startDate }),
    },
    endDate: {
      type: 'calendar',
      title: 'Select Date',
      data: [{ value: frequency.endDate ?? '', label: '' }],
      minimumDate: frequency.startDate,
      onSelectCallback: (endDate: string) => setFrequency({ endDate }),
    },
  };
  return { choices, forgetSearch: () => setSearch('') };
}
