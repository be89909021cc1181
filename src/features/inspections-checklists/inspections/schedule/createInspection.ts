import { unlessDone } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import type { InspectionFromTemplateRequest, InspectionTemplate } from '../../records';
import { selectInspections } from '../../state/inspections';
import { createInspectionFromTemplate, getUpcomingInspections } from '../api';
import { locationText } from '../texts';

/** After a lost answer it is looked for among those that weren't in the list before. */
export const createInspection =
  ({ name }: InspectionTemplate, request: InspectionFromTemplateRequest): AsyncAction =>
  async (_dispatch, getState) => {
    const known = selectInspections(getState()).map(({ id }) => id);
    const place = [request.locationValue].flat().join(', ');
    const isCreated = async () => {
      const { data } = await getUpcomingInspections([request.buildingId]);
      return data.data.some(
        (one) =>
          !known.includes(one.id) &&
          one.name === name &&
          one.date === request.date &&
          locationText(one.locationValue) === place,
      );
    };
    await createInspectionFromTemplate(request).catch(unlessDone(isCreated));
  };
