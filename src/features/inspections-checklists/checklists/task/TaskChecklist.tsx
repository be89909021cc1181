import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { SignatureModal } from '@/components/signature/SignatureModal';
import { listOf } from '@/core/api/lists';
import { assetUrl } from '@/core/links/paths';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import type { AssignedChecklist } from '../../records';
import { inTurn } from '../../rooms/inTurn';
import { showEnd } from '../showEnd';
import { changeChecklist } from '../work';
import {
  addEntry,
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

type Props = {
  navigation: ScreenProps<'ChecklistInspection'>['navigation'];
  task: AssignedChecklist;
};

/** A task is a form. What is filled in stays on this screen until it is completed. */
export function TaskChecklist({ navigation, task }: Props) {
  const dispatch = useAppDispatch();
  const reward = useReward('checklists:complete');
  const upload = useFileUpload();
  const [inputs, setInputs] = useState(() => listOf(task.inputs));
  const [saved, setSaved] = useState(inputs);
  const isUnsaved = inputs !== saved;
  const [isSigning, setIsSigning] = useState(false);
  /** It counts for what it was given for, also at the next try. */
  const signed = useRef({ signature: '', inputs: saved });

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
        const answered = await withStoredFiles(inputs, upload);
        await dispatch(
          changeChecklist(task.id, (latest) => ({
            ...latest,
            status: 'Completed',
            signatures: signature,
            inputs: withAnswers(listOf(latest.inputs), saved, inputs, answered),
          })),
        );
      });
      setSaved(inputs);
    },
    { done: 'Your task is completed.' },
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
    const { signature, inputs: signedFor } = signed.current;
    if (!task.signatureRequired) return void complete('');
    if (signature && signedFor === inputs) return void complete(signature);
    setIsSigning(true);
  };

  return (
    <>
      <TaskTypeChecklist
        task={{ ...task, inputs }}
        isLoading={isSubmitting}
        isUnsaved={isUnsaved}
        handleFileView={(attachment) =>
          navigation.navigate(SCREEN_NAMES.APP_FILE_VIEWER, {
            uri: assetUrl('tolvary-images/checklist-attachments', attachment),
          })
        }
        onUpdateTaskData={(id, value) => setInputs((now) => updateAnswer(now, id, value))}
        onUpdateNestedTaskData={(id, fields, entry) =>
          setInputs((now) => storeEntry(now, id, fields, entry))
        }
        addNestedForm={(id) => setInputs((now) => addEntry(now, id))}
        removeNestedForm={(id, entry) => setInputs((now) => removeEntry(now, id, entry))}
        finishChecklist={finishChecklist}
      />
      <SignatureModal
        isVisible={isSigning}
        modalHeader={SIGN}
        closeModal={() => setIsSigning(false)}
        signOutPackage={(signature) => {
          signed.current = { signature, inputs };
          setIsSigning(false);
          void complete(signature);
        }}
      />
    </>
  );
}
