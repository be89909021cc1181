import { useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Calendar } from '@/components/calendar/Calendar';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { EmptyNote } from '@/components/EmptyNote';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/lists/SearchField';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useToday } from '@/core/time/clock';
import { dayOf } from './texts';

export type Option = { value: number | string; label: string };
/** "2026-05-01", or a moment of that day. */
type Day = string | number | Date | null;

/** What a screen wants to be chosen. */
export type SelectModalRequest = {
  type: 'list' | 'calendar';
  title: string;
  /** The rows; in a calendar the day that is chosen already, as the first one's value. */
  data: Option[];
  /** Several can be ticked, at first those of `selectedData`. */
  multichoice?: boolean;
  selectedData?: Option[];
  /** The caller puts what is found into `data`. */
  search?: boolean;
  onSearchCallback?(text: string): void;
  /** What stands there while `data` is empty. */
  empty?: ReactElement;
  /** The first day that can be chosen, today unless another is given, and the last one. */
  minimumDate?: Day;
  maximumDate?: Day;
  /** Gets the value of the row, all ticked options, or the day. */
  onSelectCallback(pick: Option['value'] | Option[]): void;
};

type Props = Partial<Omit<SelectModalRequest, 'onSelectCallback'>> & {
  selectOption: (pick: Option['value'] | Option[]) => void;
  onCloseModal: () => void;
};

/** The sheet in which one or several entries of a list are chosen, or a day. Without data it is closed. */
export function SelectModal({ type, title = '', multichoice, onCloseModal, ...asked }: Props) {
  const { data } = asked;
  const Content = type === 'calendar' ? DayChoice : multichoice ? SeveralOptions : OneOption;
  return (
    <DialogCard
      isSheet
      hasScrollableContent={type === 'list'}
      title={title}
      isVisible={data !== undefined}
      onClose={onCloseModal}
      share={asked.search ? 0.6 : 0}
    >
      {type && data && <Content {...asked} data={data} />}
    </DialogCard>
  );
}

const NOTHING = <EmptyNote title="No results to display" />;

type ContentProps = Omit<Props, 'type' | 'title' | 'onCloseModal'> & { data: Option[] };

const OneOption = ({ data, search, onSearchCallback, selectOption, empty }: ContentProps) => (
  <>
    {search && (
      <SearchField
        placeholder="Type something to search"
        onSearch={(text) => onSearchCallback?.(text)}
      />
    )}
    <LongList
      data={data}
      keyExtractor={({ value }, index) => `${index} ${value}`}
      renderItem={({ item: { value, label } }) => (
        <Touchable onPress={() => selectOption(value)} style={styles.row}>
          <Text size="large">{label}</Text>
        </Touchable>
      )}
      ListEmptyComponent={empty ?? NOTHING}
      style={styles.list}
    />
  </>
);

function SeveralOptions({ data, selectedData = [], selectOption, empty }: ContentProps) {
  const withId = (option: Option, id: number) => ({ id, ...option });
  const [ticked, setTicked] = useState(selectedData);
  if (data.length === 0) return empty ?? NOTHING;
  return (
    <>
      <ScrollView style={styles.list}>
        <MultiChoiceList
          multiselect
          data={data.map(withId)}
          selectedOptions={selectedData.map(withId)}
          onSelectCallback={setTicked}
        />
      </ScrollView>
      <Button size="large" onPress={() => selectOption(ticked)}>
        Select
      </Button>
    </>
  );
}

const toDay = (day: Day | undefined) =>
  typeof day === 'string' ? day : dayOf(day == null ? null : Number(day));

function DayChoice({ data, minimumDate, maximumDate, selectOption }: ContentProps) {
  const chosen = toDay(data[0]?.value);
  const today = useToday();
  const first = toDay(minimumDate) || today;
  return (
    <Calendar
      chosenDays={[chosen]}
      // The chosen day may be over.
      initialMonth={chosen > first ? chosen : first}
      minDay={first}
      maxDay={toDay(maximumDate) || undefined}
      onDayPress={selectOption}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  row: { ...ROW_LINE, minHeight: 48, justifyContent: 'center', paddingVertical: SPACE.small },
});
