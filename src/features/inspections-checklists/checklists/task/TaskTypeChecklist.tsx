import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { HtmlText } from '@/components/html/HtmlText';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { listOf } from '@/core/api/lists';
import { forgetDraft, forgetDraftsOf, getDraft, useDrafts } from '@/core/forms/drafts';
import { lookAtRewards, RewardPoints, useReward } from '@/features/loyalty-rewards';
import type { AssignedChecklist, TaskInput } from '../../records';
import { SlowNote } from '../../rooms/SlowNote';
import { countEntries, isMissing, type AnswerValue } from './answers';
import { EntryEditor } from './EntryEditor';
import { getProperComponent } from './getProperComponent';

type Props = {
  /** With its answers as they are now. */
  task: AssignedChecklist;
  isLoading: boolean;
  isUnsaved: boolean;
  /** Where the answers wait. */
  draft: string;
  handleFileView: (attachment: string) => void;
  onUpdateTaskData: (id: number, value: string | AnswerValue[]) => void;
  onUpdateNestedTaskData: (formId: number, fields: TaskInput[], entry: number) => void;
  addNestedForm: (formId: number) => void;
  removeNestedForm: (formId: number, entry: number) => void;
  finishChecklist: () => void;
};

const formOf = ({ id }: AssignedChecklist, formId: number) => `checklist ${id}: form ${formId}`;

type Entry = { form: TaskInput; entry: number };
const entriesOf = (form: TaskInput): Entry[] =>
  Array.from({ length: countEntries(form) }, (_, entry) => ({ form, entry }));

/** The form of a task. An entry of a repeated form takes the whole page while it is edited. */
export function TaskTypeChecklist({
  task,
  isLoading,
  isUnsaved,
  draft,
  handleFileView,
  onUpdateTaskData,
  onUpdateNestedTaskData,
  addNestedForm,
  removeNestedForm,
  finishChecklist,
}: Props) {
  const { isAvailableRewardPoints: reward } = useReward('checklists:complete');
  useEffect(lookAtRewards, []);
  const inputs = listOf(task.inputs);
  const draftOf = ({ form, entry }: Entry) => `${formOf(task, form.id)}: entry ${entry}`;
  /** What the app's end has left in one would be missing in the completed task: it is open again. */
  const [edited, setEdited] = useState(() =>
    inputs.flatMap(entriesOf).find((one) => getDraft(draftOf(one)) !== undefined),
  );
  const entryDraft = edited && draftOf(edited);
  const isEntryChanged = useDrafts((all) => Boolean(entryDraft && all[entryDraft]));
  const leaving = useLeaveQuestion(isUnsaved || isEntryChanged, isLoading, entryDraft ?? draft);
  const closeEntry = () => setEdited(undefined);

  const { attachment, customButtonEnabled, customButtonText } = task;
  return (
    <>
      {edited && entryDraft && (
        <EntryEditor
          {...edited}
          draft={entryDraft}
          onBack={() => (isEntryChanged ? leaving.ask(closeEntry) : closeEntry())}
          onSave={(fields) => {
            onUpdateNestedTaskData(edited.form.id, fields, edited.entry);
            forgetDraft(entryDraft);
            closeEntry();
          }}
        />
      )}
      {/* It stays, so that nobody has to look for the place again. */}
      <View style={edited ? styles.hidden : styles.page}>
        <FormPage
          contentStyle={styles.content}
          footerStyle={styles.footer}
          footer={
            <>
              <SlowNote isBusy={isLoading} />
              <Button
                size="large"
                disabled={inputs.some(isMissing)}
                loading={isLoading}
                onPress={finishChecklist}
              >
                {(customButtonEnabled && customButtonText) || 'Complete'}
              </Button>
            </>
          }
        >
          <View style={styles.row}>
            <Text size="title" accessibilityRole="header" style={styles.name}>
              {task.name}
            </Text>
            {reward && (
              <RewardPoints
                actionDescription={reward.activity.actionDescription}
                points={reward.activity.points}
              />
            )}
          </View>
          {attachment ? (
            <View style={styles.row}>
              <Text size="large">View additional details:</Text>
              <Button
                bordered
                size="medium"
                style={styles.view}
                onPress={() => handleFileView(attachment)}
              >
                View PDF
              </Button>
            </View>
          ) : null}
          {task.instructions ? <HtmlText html={task.instructions} size="large" /> : null}
          {/* What is being sent stays as it is. */}
          <View pointerEvents={isLoading ? 'none' : 'auto'} style={styles.inputs}>
            {inputs.map((input) =>
              getProperComponent(input, {
                update: (value) => onUpdateTaskData(input.id, value),
                add: () => addNestedForm(input.id),
                remove: (entry) => {
                  // The next one's number changes.
                  forgetDraftsOf(formOf(task, input.id));
                  removeNestedForm(input.id, entry);
                },
                edit: (entry) => setEdited({ form: input, entry }),
              }),
            )}
          </View>
        </FormPage>
      </View>
      {leaving.question}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
  content: { gap: SPACE.large },
  footer: { gap: SPACE.small },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.medium,
  },
  name: { flexShrink: 1, fontWeight: '600' },
  view: { paddingHorizontal: SPACE.large },
  inputs: { gap: SPACE.huge },
});
