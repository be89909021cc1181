import { useIsFocused } from '@react-navigation/native';
import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { onBackAction } from '@/components/overlay/backAction';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useAwaitsPhotos } from '@/core/forms/awaitedPhotos';
import { useDraft } from '@/core/forms/drafts';
import type { TaskInput } from '../../records';
import { answeredBy, isMissingIn, updateEntry, withAnswers } from './answers';
import { getProperNestedComponent } from './getProperComponent';

const NOTHING: TaskInput[] = [];

type Props = {
  form: TaskInput;
  entry: number;
  /** Where its changes wait until then. */
  draft: string;
  onBack: () => void;
  onSave: (fields: TaskInput[]) => void;
};

/** One entry of a repeated form. Its changes join the task when they are saved. */
export function EntryEditor({ form, entry, draft, onBack, onSave }: Props) {
  const [answered, setAnswered] = useDraft(draft, NOTHING);
  const fields = withAnswers(form.formItems, answered);
  // The phone's way back leads out of the entry, not out of the whole task.
  const isFocused = useIsFocused();
  const goBack = useEffectEvent(onBack);
  useEffect(() => (isFocused ? onBackAction(() => goBack()) : undefined), [isFocused]);

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          loading={useAwaitsPhotos()}
          disabled={fields.some((field) => isMissingIn(field, entry))}
          onPress={() => onSave(fields)}
        >
          {form.formActionLabel || 'Save'}
        </Button>
      }
    >
      <View style={styles.row}>
        <Touchable accessibilityLabel="Back" onPress={onBack} style={styles.back}>
          <ArrowLeftIcon size={20} color={COLOR_BLACK_800} />
          <Text size="large">Back</Text>
        </Touchable>
        <Text size="heading" accessibilityRole="header" style={styles.title}>
          {form.formActionLabel}
        </Text>
      </View>
      {fields.map((field) =>
        getProperNestedComponent(field, entry, (value) =>
          setAnswered((now) =>
            answeredBy((all) => updateEntry(all, field.id, entry, value), form.formItems, now),
          ),
        ),
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.huge },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.large },
  back: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny, minHeight: 44 },
  title: { flex: 1, fontWeight: '600' },
});
