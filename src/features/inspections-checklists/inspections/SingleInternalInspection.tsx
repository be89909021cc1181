import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { useHasUnsavedRooms } from '../data/unsavedRooms';
import type { InternalInspection } from '../records';
import { SlowNote } from '../rooms/SlowNote';
import { getInspection } from './api';
import { ChangeableFact } from './ChangeableFact';
import { InspectionFacts } from './InspectionFacts';
import { SelectModal, type Option, type SelectModalRequest } from './SelectModal';
import { dayOf, toOption, writtenDay } from './texts';
import { useAssignees } from './useAssignees';
import { useOpenInspection } from './useOpenInspection';
import { changePlan, planOf, startIfNew, type Plan } from './work';

/** What is shown while it is being sent. After a failure the inspection's own comes back. */
type Sent = { assignees?: Option[]; day?: string };

/** An inspection before it begins: who does it, when, and what there is to know. */
export function SingleInternalInspection({ navigation }: ScreenProps<'SingleInternalInspection'>) {
  const dispatch = useAppDispatch();
  const inspection = useOpenInspection({ isLoaded: true });
  const isUnsaved = useHasUnsavedRooms({ kind: 'inspection', id: inspection?.id ?? 0 });
  const people = useAssignees(inspection?.buildingId);
  const [choice, setChoice] = useState<'assign' | 'reschedule' | null>(null);
  const [sent, setSent] = useState<Sent>({});

  const saveOver = useSaveOver<Plan>();
  const updating = useSubmit(async (shown: InternalInspection, { assignees, day }: Sent) => {
    setSent({ assignees, day });
    const [change, success, failure] = assignees
      ? [
          { assigneeIds: assignees.map(({ value }) => value) },
          'Successfully reassigned inspection',
          'Something wrong with update inspection',
        ]
      : [
          { date: Date.parse(day ?? '') },
          'Successfully rescheduled inspection',
          'Something wrong with update inspection1',
        ];
    const [{ id }, plan] = [shown, planOf(shown)];
    try {
      await saveOver({
        shown: plan,
        wanted: { ...plan, ...change },
        read: async () => planOf((await getInspection(id)).data),
        send: (newest) => dispatch(changePlan(id, newest)).catch(whenRefused(failure)),
      });
    } finally {
      setSent({});
    }
    showMessage({ type: 'success', message: success });
  });
  const starting = useSubmit((id: number) => dispatch(startIfNew(id)), {
    done: 'The inspection has started.',
  });
  const openRun = async (id: number, isNew: boolean) => {
    if (isNew && !(await starting.submit(id))) return;
    if (navigation.isFocused()) navigation.navigate(SCREEN_NAMES.APP_COMPLETE_INTERNAL_INSPECTION);
  };

  if (!inspection) return null;
  const { id, status } = inspection;
  const isCompleted = status === 'completed';
  const isBusy = updating.isSubmitting || starting.isSubmitting;
  const assignees = sent.assignees ?? inspection.assignees?.map(toOption) ?? [];
  const day = sent.day ?? dayOf(inspection.date);
  const change = (next: Sent) => {
    setChoice(null);
    void updating.submit(inspection, next);
  };
  const choices: Record<'assign' | 'reschedule', SelectModalRequest> = {
    assign: {
      type: 'list',
      title: 'Assign',
      multichoice: true,
      ...people,
      selectedData: assignees,
      onSelectCallback: (chosen: Option[]) => change({ assignees: chosen }),
    },
    reschedule: {
      type: 'calendar',
      title: 'Reschedule',
      data: [{ value: day, label: '' }],
      onSelectCallback: (chosen: string) => change({ day: chosen }),
    },
  };
  const request = choice && choices[choice];

  return (
    <FormPage
      contentStyle={styles.content}
      footerStyle={styles.footer}
      footer={
        // What came too late can still be read.
        (!isCompleted || isUnsaved) && (
          <>
            <SlowNote isBusy={isBusy} />
            <Button
              size="large"
              loading={isBusy}
              onPress={() => void openRun(id, status === 'created')}
            >
              {status === 'created' ? 'Start Inspection' : 'Continue Inspection'}
            </Button>
          </>
        )
      }
    >
      <InspectionFacts inspection={inspection} />
      <ChangeableFact
        title="Assigned to"
        text={assignees.map(({ label }) => label).join(', ') || 'Select Staff'}
        action="Assign"
        isBusy={isBusy}
        onPress={isCompleted ? undefined : () => setChoice('assign')}
      />
      <ChangeableFact
        title="Reschedule"
        text={writtenDay(day)}
        action="Select Date"
        isBusy={isBusy}
        onPress={isCompleted ? undefined : () => setChoice('reschedule')}
      />
      <SelectModal
        {...request}
        selectOption={(pick) => request?.onSelectCallback(pick)}
        onCloseModal={() => setChoice(null)}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: SPACE.large },
  footer: { gap: SPACE.small },
});
