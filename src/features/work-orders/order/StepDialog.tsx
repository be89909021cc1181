import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { Text } from '@/components/Text';
import { COLOR_RED_500 } from '@/components/theme/tokens';
import { forgetDraft } from '@/core/forms/drafts';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { newsOf } from '../data/newsOf';
import type { WorkOrderProps } from '../records';

type Props = WorkOrderProps & {
  title: string;
  isCentred?: boolean;
  isVisible: boolean;
  isBusy: boolean;
  /** What is written stays when the dialog is closed. Whoever leaves the order with it is asked. */
  isUnsaved?: boolean;
  draft: string;
  onClose: () => void;
  children: ReactNode;
};

/**
 * Where a step of the repair is written. It stays when somebody else has taken one meanwhile, and
 * says so.
 */
export function StepDialog({
  maintenanceRequest,
  isUnsaved = false,
  draft,
  children,
  ...dialog
}: Props) {
  const shown = useShown(maintenanceRequest, dialog.isVisible);
  const news = dialog.isBusy ? '' : newsOf(maintenanceRequest, shown);
  const isOver = isClosed(maintenanceRequest.status);
  // Nothing more can be written to an order that is over, but nobody's text goes before their eyes.
  const isInVain = isOver && !dialog.isVisible;
  useEffect(() => {
    if (isInVain) forgetDraft(draft);
  }, [isInVain, draft]);

  return (
    <>
      <DialogCard {...dialog}>
        {news ? (
          <Text accessibilityRole="alert" style={styles.news}>
            {news}
          </Text>
        ) : null}
        {children}
      </DialogCard>
      <LeaveQuestion isUnsaved={isUnsaved && !isOver} isSending={dialog.isBusy} draft={draft} />
    </>
  );
}

/** The order as it was when the dialog about it opened. */
export function useShown(order: MaintenanceRequestRecord, isOpen: boolean) {
  const [opened, setOpened] = useState<MaintenanceRequestRecord | null>(null);
  if (isOpen && !opened) setOpened(order);
  if (!isOpen && opened) setOpened(null);
  return opened ?? order;
}

const styles = StyleSheet.create({ news: { color: COLOR_RED_500 } });
