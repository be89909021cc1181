import { useState, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { KeyboardFrame } from '@/components/forms/KeyboardFrame';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { OptionRow } from '@/components/lists/OptionRow';
import { SearchList } from '@/components/lists/SearchList';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';

type Props<Entry> = Omit<ComponentProps<typeof SearchList<Entry>>, 'renderRow'> & {
  textOf: (entry: Entry) => string;
  chosen: Entry | null;
  onDone: (entry: Entry) => void;
};

/** A step of the request form in which somebody is searched for. */
export function SearchStep<Entry>(props: Props<Entry>) {
  const { search, idOf, textOf, onDone } = props;
  const [chosen, setChosen] = useState(props.chosen);
  const [hasSearched, setHasSearched] = useState(false);

  return (
    <KeyboardFrame style={styles.page}>
      <SearchList
        {...props}
        search={(text, skip) => search(text, skip).finally(() => setHasSearched(true))}
        renderRow={(entry) => (
          <OptionRow
            kind="radio"
            text={textOf(entry)}
            isChosen={chosen !== null && idOf(chosen) === idOf(entry)}
            onPress={() => setChosen(entry)}
          />
        )}
      />
      <ScrollViewFooter>
        <Button
          size="large"
          disabled={!chosen || !hasSearched}
          onPress={() => chosen && onDone(chosen)}
        >
          Done
        </Button>
      </ScrollViewFooter>
    </KeyboardFrame>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
});
