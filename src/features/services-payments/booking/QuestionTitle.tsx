import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SERVICE_SELECTION_TYPES } from '../data/answers';
import type { ServiceQuestion } from '../records';

/** A question. Some have more to tell. */
export function QuestionTitle({
  question: { title, selectType, isRequired, modal },
}: {
  question: ServiceQuestion;
}) {
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  const isMultiple = selectType === SERVICE_SELECTION_TYPES.MULTIPLE;
  const text = (
    <Text size="large" style={styles.title}>
      {title}
      {isMultiple && ' (Select All that apply) '}
      {!isRequired && ' (Optional)'}
    </Text>
  );
  if (!modal) return text;

  return (
    <>
      <Touchable
        accessibilityHint="Additional Information"
        onPress={() => setIsInfoOpen(true)}
        style={styles.row}
      >
        {text}
        <InfoIcon size={20} weight="fill" color={COLOR_PRIMARY} />
      </Touchable>
      <DialogCard
        title="Additional Information"
        isVisible={isInfoOpen}
        onClose={() => setIsInfoOpen(false)}
      >
        <Text size="large">{modal}</Text>
      </DialogCard>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flexShrink: 1, fontWeight: '600' },
});
