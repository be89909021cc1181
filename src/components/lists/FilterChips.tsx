import { StyleSheet, View } from 'react-native';
import { chosenState } from '../chosenState';
import { Text } from '../Text';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props<Value> = {
  /** The values with their labels, in this order. */
  chips: (readonly [Value, string])[];
  chosen: Value;
  onChoose: (value: Value) => void;
  isDisabled?: boolean;
  /** For a strip in the brand's color: there the chosen one is white. */
  isInverted?: boolean;
};

/** Narrows a list to one kind of its entries. */
export const FilterChips = <Value,>({
  chips,
  chosen,
  onChoose,
  isDisabled = false,
  isInverted = false,
}: Props<Value>) => (
  <View style={[styles.row, isDisabled && styles.faded]}>
    {chips.map(([value, label]) => {
      const isChosen = value === chosen;
      const isFilled = isChosen !== isInverted;
      return (
        <Touchable
          key={label}
          {...chosenState(isChosen)}
          disabled={isDisabled}
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => onChoose(value)}
          style={[styles.chip, isFilled && styles.filled]}
        >
          <Text style={[styles.label, isFilled && styles.filledLabel]}>{label}</Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  faded: { opacity: 0.2 },
  chip: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: COLOR_PRIMARY,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BASE_WHITE,
  },
  filled: { backgroundColor: COLOR_PRIMARY },
  label: { color: COLOR_PRIMARY, fontSize: 13 },
  filledLabel: { color: COLOR_BASE_WHITE },
});
