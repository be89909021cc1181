import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { FilterRow } from '@/components/filters/FilterRow';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { FilterModal } from './FilterModal';
import {
  FILTER_KINDS,
  getFitnessFilterTitleFromType,
  labelsOf,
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
    isFull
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
          <FilterRow
            key={one}
            title={getFitnessFilterTitleFromType(one)}
            value={labelsOf(filters, one)}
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

const styles = StyleSheet.create({
  page: { padding: 16 },
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { marginVertical: 12, fontWeight: '600' },
  kinds: { flex: 1 },
});
