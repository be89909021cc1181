/*
 * Draws a row of chips of which the one equal to the chosen value is filled. The choice lives with
 * the parent: a press only reports its value through onChoose, and the look changes once the
 * parent passes a new chosen value.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { chosenState } from '@/components/chosenState';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_PRIMARY } from '@/components/theme/tokens';

/**
 * Value is a string type because each value also serves as its chip's React key, so no value may
 * appear twice.
 */
type Props<Value> = {
  /** The values with their labels, in this order. */
  chips: [Value, string][];
  chosen: Value;
  /**
   * Called for a press on the chip that is already chosen, too.
   */
  onChoose: (value: Value) => void;
  /**
   * Blocks presses on all chips and fades the whole row.
   */
  isDisabled?: boolean;
};

/** Narrows a list of rewards to one category. */
export const FilterChips = <Value extends string>({
  chips,
  chosen,
  onChoose,
  isDisabled = false,
}: Props<Value>) => (
  <View style={[styles.row, isDisabled && styles.faded]}>
    {chips.map(([value, label]) => {
      const isChosen = value === chosen;
      // The chip is 36 high, and hitSlop adds 4 above and 4 below, which makes a touch area of 44
      // without a taller row.
      return (
        <Pressable
          key={value}
          accessibilityRole="button"
          {...chosenState(isChosen)}
          disabled={isDisabled}
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => onChoose(value)}
          style={({ pressed }) => [
            styles.chip,
            isChosen && styles.chosen,
            pressed && styles.pressed,
          ]}
        >
          <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * With flexGrow the chips share out the width left over, so the row is filled whatever the length
 * of the labels.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  faded: { opacity: 0.2 },
  chip: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 36,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: COLOR_PRIMARY,
    borderRadius: 18,
  },
  chosen: { backgroundColor: COLOR_PRIMARY },
  pressed: { opacity: 0.6 },
  label: { color: COLOR_PRIMARY, fontSize: 13 },
  chosenLabel: { color: COLOR_BASE_WHITE },
});
