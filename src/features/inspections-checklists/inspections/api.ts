import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import type { Answer } from '@/core/api/HttpClient';
import { complete, listOf, withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { whenLost } from '@/core/requests/failures';
import { limitOf, sendFile } from '../files';
import type {
  Id,
  InspectionFromTemplateRequest,
  InspectionRoom,
  InspectionTemplate,
  InternalInspection,
  TeamMember,
  WholeInspection,
} from '../records';

const OPEN = ['created', 'in-progress', 'due-today', 'over-due'];
/** All of them: the lists have no pages. */
const ALL = { limit: 9999, skip: 0 };

async function getScheduled(buildingIds: number[], status: string | string[]) {
  const answer = await withLists(
    ApiService.get<{ data: InternalInspection[] }>(
      `/inspection/scheduled${query({ buildingId: buildingIds, status, ...ALL })}`,
    ),
    'data',
  );
  const data = answer.data.data.map((one) => complete(one, { assignees: [] }));
  return { ...answer, data: { ...answer.data, data } };
}

export const getUpcomingInspections = (buildingIds: number[]) => getScheduled(buildingIds, OPEN);
export const getCompletedInspections = (buildingIds: number[]) =>
  getScheduled(buildingIds, 'completed');

/** One in full, with its rooms and their items. */
async function whole(
  request: Promise<Answer<InternalInspection>>,
): Promise<Answer<WholeInspection>> {
  const answer = await withLists(expectRecord(request, 'id'), 'rooms', 'assignees', 'attachments');
  const rooms = listOf(answer.data.rooms).map((room) => ({
    ...room,
    roomItems: listOf(room.roomItems),
  }));
  return { ...answer, data: { ...answer.data, rooms } };
}

export const getInspection = (id: number) =>
  whole(ApiService.get<InternalInspection>(path`/inspection/${id}`));

export const getUpdateInspection = (inspection: InternalInspection) =>
  changes(
    'inspections',
    whole(
      ApiService.put<InternalInspection>(path`/inspection/scheduled/${inspection.id}`, inspection),
    ),
  );

export const startInspection = (id: number) =>
  changes(
    'inspections',
    ApiService.post<Partial<InternalInspection>>(path`/inspection/scheduled/${id}/start`),
  );

export const getUpdateRoomsInspection = (id: number, rooms: InspectionRoom[]) =>
  changes(
    'inspections',
    whole(ApiService.post<InternalInspection>(path`/inspection/scheduled/${id}/fill-out`, rooms)),
  );

/** Answers with all images of the item. */
export const uploadInspectionRoomItemImages = (
  inspectionId: number,
  roomId: number,
  itemId: number,
  form: FormData,
) =>
  changes(
    'inspections',
    ApiService.post<string[]>(
      path`/inspection/scheduled/${inspectionId}/room/${roomId}/item/${itemId}/image`,
      form,
      limitOf(form),
    ),
  );

export const uploadImagesForSummary = (form: FormData) =>
  sendFile(() => ApiService.post<string[]>('/image', form, limitOf(form)));

export type InspectionSummary = { note: string; photos: string[] };

export const completeSummary = (id: number, summary: InspectionSummary) =>
  changes('inspections', ApiService.post(path`/inspection/scheduled/${id}/complete`, summary));

// New inspections

export const getInspectionTemplates = (buildingIds: Id[], skip: number, limit: number) =>
  withLists(
    ApiService.get<{ data: InspectionTemplate[] }>(
      `/inspection/template${query({ buildingId: buildingIds, limit, skip })}`,
    ),
    'data',
  );

export const getUnitTypes = (buildingId: number) =>
  withLists(ApiService.get<string[]>(`/unit/type${query({ buildingId })}`));

export const getUnits = (buildingId: number, propertyId?: string | null, search?: string) =>
  withLists(
    ApiService.get<{ data: { unit: string }[] }>(
      `/unit${query({
        buildingId,
        propertyId: propertyId || undefined,
        search: search || undefined,
        limit: 999,
        skip: 0,
      })}`,
    ),
    'data',
  );

export const createInspectionFromTemplate = (request: InspectionFromTemplateRequest) =>
  changes('inspections', ApiService.post('/inspection/setup/from-template', request)).catch(
    whenLost(
      "We don't know whether the inspection was created. Look at the inspections before you try again.",
    ),
  );

// Who can be assigned

export const getStaff = (buildingId: number) =>
  withLists(ApiService.get<TeamMember[]>(path`/building/${buildingId}/staff`));
export const getPM = (buildingId: number) =>
  withLists(ApiService.get<TeamMember[]>(path`/building/${buildingId}/propertyManager`));
export const getFrontDesk = (buildingId: number) =>
  withLists(ApiService.get<TeamMember[]>(path`/building/${buildingId}/shiftManager`));
