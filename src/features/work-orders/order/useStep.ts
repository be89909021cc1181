import { useEffect, useRef } from 'react';
import { showMessage } from '@/core/flashMessage';
import { UNSENT, useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { WorkOrderProps, WorkOrderUpdate } from '../records';
import { takeStep } from '../state/workOrders';

type Options = WorkOrderProps & {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** What changes, in the order as it is by now. */
  step: (now: MaintenanceRequestRecord) => WorkOrderUpdate;
  done: string;
  onDone?: () => void;
  /** Where what is written for it waits. */
  draft: string;
};

/** Takes the step of the repair that a `StepDialog` asks for. */
export function useStep({ maintenanceRequest, isVisible, setIsVisible, ...options }: Options) {
  const { step, done, onDone, draft } = options;
  const dispatch = useAppDispatch();
  const isSeen = useRef(false);
  useEffect(() => {
    isSeen.current = isVisible;
    return () => {
      isSeen.current = false;
    };
  }, [isVisible]);

  return useSubmit(
    async () => {
      const news = await dispatch(takeStep(maintenanceRequest, step));
      if (!news) {
        showMessage({ type: 'success', message: done });
        setIsVisible(false);
        onDone?.();
        return;
      }
      // The dialog says so.
      if (isSeen.current) return UNSENT;
      throw new Error(news);
    },
    { draft },
  );
}
