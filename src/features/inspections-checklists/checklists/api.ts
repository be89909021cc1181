import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import { complete, withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import type { AssignedChecklist } from '../records';
import { limitOf } from '../photoLimit';

export async function getChecklists() {
  const answer = await withLists(
    ApiService.get<{ checklists: AssignedChecklist[] }>('/checklist-assigned'),
    'checklists',
  );
  const checklists = answer.data.checklists.map((checklist) =>
    complete(checklist, { name: '', status: 'Not Started' }),
  );
  return { ...answer, data: { checklists } };
}

/** A checklist goes whole. The list loads anew when somebody comes back to it, not with each room. */
export const getUpdateChecklist = (checklist: AssignedChecklist) =>
  expectRecord(
    ApiService.put<AssignedChecklist>(path`/checklist-assigned/${checklist.id}`, checklist),
    'id',
  );

/** Answers with the names of these images alone. */
export const uploadChecklistRoomItemImages = (
  checklistId: number,
  itemId: number,
  form: FormData,
) =>
  withLists(
    ApiService.post<string[]>(
      path`/checklist-assigned/${checklistId}/item/${itemId}/image`,
      form,
      limitOf(form),
    ),
  );

export const uploadTaskChecklistFile = (form: FormData) =>
  expectRecord(
    ApiService.post<{ filename: string }>('/checklist-assigned/attachment', form),
    'filename',
  );
