import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { SignatureModal } from '@/components/signature/SignatureModal';
import { listOf } from '@/core/api/lists';
import { useDraft } from '@/core/forms/drafts';
import { assetUrl } from '@/core/links/paths';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import type { AssignedChecklist, TaskInput } from '../../records';
import { inTurn } from '../../rooms/inTurn';
import { showEnd } from '../showEnd';
import { changeChecklist } from '../work';
import {
  addEntry,
  answeredBy,
  removeEntry,
  storeEntry,
  updateAnswer,
  withAnswers,
  withStoredFiles,
} from './answers';
import { TaskTypeChecklist } from './TaskTypeChecklist';
import { useFileUpload } from './useFileUpload';

const SIGN =
  'Please sign below to indicate your approval, confirming that the information provided in the task is complete and accurate.';
const IN_REVIEW = 'The task has been sent to property management team and is pending approval';

const NOTHING: TaskInput[] = [];

type Props = {
  navigation: ScreenProps<'ChecklistInspection'>['navigation'];
  task: AssignedChecklist;
};

/** A task is a form. What is filled in waits on the device until it is completed. */
export function TaskChecklist({ navigation, task }: Props) {
  const dispatch = useAppDispatch();
  const reward = useReward('checklists:complete');
  const upload = useFileUpload();
  const draft = `checklist ${task.id}: answers`;
  const [answered, setAnswered, isMine] = useDraft(draft, NOTHING);
  const inputs = withAnswers(listOf(task.inputs), answered);
  const change = (how: (now: TaskInput[]) => TaskInput[]) =>
    setAnswered((now) => answeredBy(how, listOf(task.inputs), now));
  const [isSigning, setIsSigning] = useState(false);
  /** It counts for what it was given for, also at the next try. */
  const signed = useRef({ signature: '', answered });

  const showResult = () => {
    const { customButtonEnabled, customButtonUrl: link, approvalRequired, name } = task;
    if (customButtonEnabled && link) return showEnd(navigation, 'WebViewer', { name: '', link });
    const result = approvalRequired ? { name: '', description: IN_REVIEW } : { name };
    showEnd(navigation, 'ChecklistFinalView', { ...result, checklistId: task.id });
  };

  const { submit, isSubmitting } = useSubmit(
    async (signature: string) => {
      Keyboard.dismiss();
      await inTurn({ kind: 'checklist', id: task.id }, async () => {
        const sent = await withStoredFiles(answered, upload);
        await dispatch(
          changeChecklist(task.id, (latest) => ({
            ...latest,
            status: 'Completed',
            signatures: signature,
            inputs: withAnswers(listOf(latest.inputs), sent),
          })),
        );
      });
    },
    { done: 'Your task is completed.', draft },
  );
  const complete = async (signature: string) => {
    if (!(await submit(signature))) return;
    const end = () => {
      if (navigation.isFocused()) showResult();
    };
    // Where somebody has to approve it, the points come with the approval.
    if (task.approvalRequired) end();
    else reward.complete(end);
  };

  const finishChecklist = () => {
    const { signature, answered: signedFor } = signed.current;
    if (!task.signatureRequired) return void complete('');
    if (signature && signedFor === answered) return void complete(signature);
    setIsSigning(true);
  };

  return (
    <>
      <TaskTypeChecklist
        task={{ ...task, inputs }}
        isLoading={isSubmitting}
        draft={draft}
        isUnsaved={isMine && answered.length > 0}
        handleFileView={(attachment) =>
          navigation.navigate(SCREEN_NAMES.APP_FILE_VIEWER, {
            uri: assetUrl('tolvary-images/checklist-attachments', attachment),
          })
        }
        onUpdateTaskData={(id, value) => change((now) => updateAnswer(now, id, value))}
        onUpdateNestedTaskData={(id, fields, entry) =>
          change((now) => storeEntry(now, id, fields, entry))
        }
        addNestedForm={(id) => change((now) => addEntry(now, id))}
        removeNestedForm={(id, entry) => change((now) => removeEntry(now, id, entry))}
        finishChecklist={finishChecklist}
      />
      <SignatureModal
        isVisible={isSigning}
        modalHeader={SIGN}
        closeModal={() => setIsSigning(false)}
        signOutPackage={(signature) => {
          signed.current = { signature, answered };
          setIsSigning(false);
          void complete(signature);
        }}
      />
    </>
  );
}
