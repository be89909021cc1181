import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { labelsOf } from './ActiveFilters';
import { FilterModal } from './FilterModal';
import {
  FILTER_KINDS,
  getFitnessFilterTitleFromType,
  type FilterKind,
  type FitnessFilters,
} from './filters';
import { HorizontalLine } from './HorizontalLine';

type Props = {
  initialFilters: FitnessFilters;
  onClose: () => void;
  onClearFilter: () => void;
  onApplyFilter: (filters: FitnessFilters) => void;
  /** Kinds that can't be changed. */
  hideFilters: FilterKind[];
};

/** Asks how the classes should be narrowed. Nothing counts before "Apply". */
export const FilterPage = ({ isVisible, ...page }: Props & { isVisible: boolean }) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={page.onClose}
    swipeDirection={null}
    isDocked
    hasScrollableContent
    accessibilityLabel="Filter by"
    contentContainerStyle={styles.page}
  >
    <Filters {...page} />
  </Modal>
);

/** It begins anew each time that the page opens. */
function Filters({ initialFilters, onClose, onClearFilter, onApplyFilter, hideFilters }: Props) {
  const [filters, setFilters] = useState(initialFilters);
  /** What is ticked in the sheets; "Save" makes it the page's choice. */
  const [ticked, setTicked] = useState(initialFilters);
  const [kind, setKind] = useState<FilterKind>('difficulty');
  const [isOpen, setIsOpen] = useState(false);

  const save = () => {
    setFilters(ticked);
    setIsOpen(false);
  };
  return (
    <>
      <Touchable onPress={onClose} style={styles.back}>
        <ArrowLeftIcon size={20} color={COLOR_BLACK_800} />
        <Text size="large">Back</Text>
      </Touchable>
      <Text size="title" accessibilityRole="header" style={styles.title}>
        Filter by
      </Text>
      <ScrollView style={styles.kinds}>
        <HorizontalLine />
        {FILTER_KINDS.filter((one) => !hideFilters.includes(one)).map((one) => (
          <SelectFilterButton
            key={one}
            label={getFitnessFilterTitleFromType(one)}
            subLabel={labelsOf(filters, one)}
            onPress={() => {
              setKind(one);
              setIsOpen(true);
            }}
          />
        ))}
      </ScrollView>
      <Button transparent size="large" onPress={onClearFilter}>
        Clear filter
      </Button>
      <Button size="large" onPress={() => onApplyFilter(filters)}>
        Apply
      </Button>
      <FilterModal
        type={kind}
        filters={ticked}
        onChange={setTicked}
        handleSubmit={save}
        closeModal={() => setIsOpen(false)}
        showModal={isOpen}
      />
    </>
  );
}

type RowProps = { label: string; subLabel: string; onPress: () => void };

const SelectFilterButton = ({ label, subLabel, onPress }: RowProps) => (
  <>
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <Text size="large">{label}</Text>
        {subLabel ? <Text style={styles.chosen}>{subLabel}</Text> : null}
      </View>
      <Text>Select</Text>
      <CaretRightIcon size={16} color={COLOR_BLACK_800} />
    </Touchable>
    <HorizontalLine />
  </>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 16 },
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { marginVertical: 12, fontWeight: '600' },
  kinds: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 60, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  chosen: { color: COLOR_BLACK_500 },
});
