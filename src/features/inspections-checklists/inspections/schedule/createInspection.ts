import { sendIfMissing } from '@/core/requests/sendIfMissing';
import type { InspectionFromTemplateRequest, InspectionTemplate } from '../../records';
import { createInspectionFromTemplate, getUpcomingInspections } from '../api';
import { locationText } from '../texts';

/** After a lost answer it is looked for among those that weren't `known` when its form opened. */
export function createInspection(
  draft: string,
  { name }: InspectionTemplate,
  request: InspectionFromTemplateRequest,
  known: number[],
) {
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
  return sendIfMissing(draft, () => createInspectionFromTemplate(request), isCreated);
}
