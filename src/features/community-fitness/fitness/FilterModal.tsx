import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import {
  getFitnessFilterTitleFromType,
  OPTIONS_OF,
  type FilterKind,
  type FitnessFilterOption,
  type FitnessFilters,
} from './filters';

type Props = {
  type: FilterKind;
  filters: FitnessFilters;
  onChange: (filters: FitnessFilters) => void;
  handleSubmit: () => void;
  closeModal: () => void;
  showModal: boolean;
};

const withIds = (options: FitnessFilterOption[]) =>
  options.map((option) => ({ ...option, id: option.value }));

/** The choices of one kind of filter. */
export const FilterModal = ({
  type,
  filters,
  onChange,
  handleSubmit,
  closeModal,
  showModal,
}: Props) => (
  <DialogCard
    title={getFitnessFilterTitleFromType(type)}
    isSheet
    hasScrollableContent
    isVisible={showModal}
    onClose={closeModal}
  >
    <ScrollView style={styles.list}>
      <MultiChoiceList
        multiselect
        data={withIds(OPTIONS_OF[type])}
        selectedOptions={withIds(filters[type])}
        onSelectCallback={(chosen) =>
          onChange({ ...filters, [type]: chosen.map(({ label, value }) => ({ label, value })) })
        }
        styleOption={styles.option}
      />
    </ScrollView>
    <Button size="large" onPress={handleSubmit}>
      Save
    </Button>
  </DialogCard>
);

const styles = StyleSheet.create({
  list: { flexShrink: 1, marginVertical: 12 },
  option: { minHeight: 44, marginBottom: 0, borderWidth: 0, paddingHorizontal: 0 },
});
