import { useEffect, useRef } from 'react';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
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
};

/** Takes the step of the repair that a `StepDialog` asks for. */
export function useStep({ maintenanceRequest, isVisible, setIsVisible, ...options }: Options) {
  const { step, done, onDone } = options;
  const dispatch = useAppDispatch();
  const isSeen = useRef(false);
  useEffect(() => {
    isSeen.current = isVisible;
    return () => {
      isSeen.current = false;
    };
  }, [isVisible]);

  return useSubmit(async () => {
    const news = await dispatch(takeStep(maintenanceRequest, step));
    if (!news) {
      onDone?.();
      showMessage({ type: 'success', message: done });
      setIsVisible(false);
    } else if (!isSeen.current) {
      // The dialog would have said so.
      throw new Error(news);
    }
  });
}
