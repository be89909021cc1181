import { useState } from 'react';
import { useAppSelector } from '@/core/store';
import type { AssignedChecklist } from '../records';
import { selectChecklist, selectCurrentlyInCheck } from '../state/checklists';

/** A screen keeps to the checklist that it was opened with, whatever else is opened meanwhile. */
export function useOpenChecklist(id?: number): AssignedChecklist | undefined {
  const inCheck = useAppSelector(selectCurrentlyInCheck);
  const [own] = useState(id ?? inCheck?.id);
  return useAppSelector((state) => selectChecklist(state, own)) ?? undefined;
}
