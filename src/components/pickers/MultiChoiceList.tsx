import { CheckSquareIcon } from 'phosphor-react-native/src/icons/CheckSquare';
import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { RadioButtonIcon } from 'phosphor-react-native/src/icons/RadioButton';
import { SquareIcon } from 'phosphor-react-native/src/icons/Square';
import { Fragment, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { COLOR_BLACK_100, COLOR_BLACK_300, COLOR_PRIMARY, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

export type MultiChoiceOption = {
  id: number | string;
  /** Options of the same value are the same choice. */
  value: unknown;
  label: string;
};

type Props<Option> = {
  data: Option[];
  multiselect?: boolean;
  selectedOptions?: Option[];
  /** Told the choice when the list first shows, and after each change. */
  onSelectCallback: (chosen: Option[]) => void;
  isDisabled?: boolean;
  /** Chooses the first option, and again whenever there are other options. */
  resetToSavedOption?: boolean;
  renderBody?: (option: Option) => ReactNode;
  /** What stands under an option for as long as it is chosen. */
  renderChild?: (option: Option) => ReactNode;
  styleContainer?: StyleProp<ViewStyle>;
  styleOption?: StyleProp<ViewStyle>;
};

const MARKS = {
  one: { chosen: RadioButtonIcon, empty: CircleIcon },
  several: { chosen: CheckSquareIcon, empty: SquareIcon },
};

/** Options of which one or, with `multiselect`, several can be chosen. */
export function MultiChoiceList<Option extends MultiChoiceOption>({
  data,
  multiselect = false,
  selectedOptions,
  onSelectCallback,
  isDisabled = false,
  resetToSavedOption = false,
  renderBody,
  renderChild,
  styleContainer,
  styleOption,
}: Props<Option>) {
  const [chosen, setChosen] = useState(selectedOptions ?? []);
  const isChosen = ({ value }: Option) => chosen.some((one) => one.value === value);

  const toggle = (option: Option) => {
    if (!multiselect) return setChosen([option]);
    const others = chosen.filter(({ value }) => value !== option.value);
    setChosen(others.length < chosen.length ? others : [...chosen, option]);
  };

  // Callers often build their lists anew at each drawing, so only other content counts.
  const given = JSON.stringify(selectedOptions);
  const [followed, setFollowed] = useState(given);
  if (given !== followed) {
    setFollowed(given);
    if (selectedOptions && given !== JSON.stringify(chosen)) setChosen(selectedOptions);
  }

  const resetFor = resetToSavedOption ? JSON.stringify(data.map(({ value }) => value)) : '';
  const [lastReset, setLastReset] = useState('');
  if (resetFor !== lastReset) {
    setLastReset(resetFor);
    if (resetToSavedOption && data.length) toggle(data[0]);
  }

  const report = useEffectEvent(() => {
    if (chosen.length || multiselect) onSelectCallback(chosen);
  });
  useEffect(() => report(), [chosen]);

  const { chosen: ChosenMark, empty: EmptyMark } = MARKS[multiselect ? 'several' : 'one'];

  return (
    <View style={[styles.list, styleContainer]}>
      {data.map((option) => {
        const isOn = isChosen(option);
        return (
          <Fragment key={option.id}>
            <Touchable
              accessibilityRole={multiselect ? 'checkbox' : 'radio'}
              accessibilityLabel={option.label}
              aria-checked={isOn}
              aria-disabled={isDisabled}
              disabled={isDisabled}
              onPress={() => toggle(option)}
              style={[styles.row, styleOption]}
            >
              {isOn ? (
                <ChosenMark
                  size={26}
                  weight="fill"
                  color={isDisabled ? COLOR_BLACK_300 : COLOR_PRIMARY}
                />
              ) : (
                <EmptyMark size={26} color={isDisabled ? COLOR_BLACK_100 : COLOR_PRIMARY} />
              )}
              <View style={styles.body}>
                {renderBody ? renderBody(option) : <Text>{option.label}</Text>}
              </View>
            </Touchable>
            {isOn && renderChild?.(option)}
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    marginBottom: 7,
    paddingVertical: 8,
    paddingHorizontal: 15,
    borderWidth: 2,
    borderColor: '#F1F1F1',
    borderRadius: RADIUS.small,
  },
  body: { flex: 1 },
});
