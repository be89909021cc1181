import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { NoteIcon } from 'phosphor-react-native/src/icons/Note';
import { StyleSheet } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, LIST_ROW } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

/** One for today, or for a day to choose, which may come again. */
export type CreationOption = 'template' | 'schedule';

const ROWS = [
  { option: 'template', label: 'Select From Template', Icon: NoteIcon },
  { option: 'schedule', label: 'Schedule an Inspection', Icon: CalendarBlankIcon },
] as const;

type Props = {
  isModalOpen: boolean;
  onCloseModal: () => void;
  selectOption: (option: CreationOption) => void;
};

export const CreateInspectionModal = ({ isModalOpen, onCloseModal, selectOption }: Props) => (
  <DialogCard isSheet title="Create Inspection" isVisible={isModalOpen} onClose={onCloseModal}>
    {ROWS.map(({ option, label, Icon }) => (
      <Touchable key={option} onPress={() => selectOption(option)} style={styles.row}>
        <Icon size={24} color={COLOR_PRIMARY} />
        <Text size="large">{label}</Text>
      </Touchable>
    ))}
  </DialogCard>
);

const styles = StyleSheet.create({
  row: {
    ...LIST_ROW,
    minHeight: 56,
  },
});
