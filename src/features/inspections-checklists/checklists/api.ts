import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import { complete, withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { limitOf, sendFile } from '../files';
import type { AssignedChecklist } from '../records';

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

/** A checklist goes whole. */
export const getUpdateChecklist = (checklist: AssignedChecklist) =>
  changes(
    'checklists',
    expectRecord(
      ApiService.put<AssignedChecklist>(path`/checklist-assigned/${checklist.id}`, checklist),
      'id',
    ),
  );

/** Answers with the names of these images alone. */
export const uploadChecklistRoomItemImages = (
  checklistId: number,
  itemId: number,
  form: FormData,
) =>
  changes(
    'checklists',
    withLists(
      ApiService.post<string[]>(
        path`/checklist-assigned/${checklistId}/item/${itemId}/image`,
        form,
        limitOf(form),
      ),
    ),
  );

export const uploadTaskChecklistFile = (form: FormData) =>
  sendFile(() =>
    expectRecord(
      ApiService.post<{ filename: string }>('/checklist-assigned/attachment', form),
      'filename',
    ),
  );
