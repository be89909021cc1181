import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { RadioButtonIcon } from 'phosphor-react-native/src/icons/RadioButton';
import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { COLOR_GREEN_500, COLOR_GREY_600, COLOR_GREY_800, COLOR_PRIMARY } from '../theme/tokens';
import { Touchable } from '../Touchable';

const KINDS = {
  /** One of them can be chosen. */
  radio: { Mark: RadioButtonIcon, color: COLOR_PRIMARY },
  /** Several can. */
  checkbox: { Mark: CheckCircleIcon, color: COLOR_GREEN_500 },
};

type Props = {
  kind: keyof typeof KINDS;
  text: string;
  isChosen: boolean;
  onPress: () => void;
  /** Of the mark, chosen or not. */
  markColor?: string;
};

/** One of several buildings, people and the like to choose from, with its mark at the right end. */
export function OptionRow({ kind, text, isChosen, onPress, markColor }: Props) {
  const { Mark, color } = KINDS[kind];
  return (
    <Touchable
      accessibilityRole={kind}
      accessibilityLabel={text}
      aria-checked={isChosen}
      onPress={onPress}
      style={styles.row}
    >
      <Text size="large" style={styles.text}>
        {text}
      </Text>
      {isChosen ? (
        <Mark size={24} weight="fill" color={markColor ?? color} />
      ) : (
        <CircleIcon size={24} color={markColor ?? COLOR_GREY_800} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
  },
  text: { flex: 1 },
});
