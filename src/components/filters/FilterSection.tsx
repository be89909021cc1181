import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, View } from 'react-native';
import { ChevronRight } from '../icons/pictures/ChevronRight';
import { Text } from '../Text';
import { COLOR_BLACK_800, COLOR_GREY_300, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Chip = { value: string; label?: string };
type Props = {
  heading: string;
  button: string;
  chips: Chip[];
  onOpen: () => void;
  onRemove: (value: string) => void;
};

/** One filter: its heading, the way to its choices, and a chip for each that is made. */
export const FilterSection = ({ heading, button, chips, onOpen, onRemove }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        {heading}
      </Text>
      <Touchable onPress={onOpen} style={styles.open}>
        <Text style={styles.text}>{button}</Text>
        <ChevronRight />
      </Touchable>
    </View>
    {chips.length > 0 && (
      <View style={styles.chips}>
        {chips.map(({ value, label }) => (
          <Touchable
            key={value}
            accessibilityLabel={`Remove ${label ?? 'this choice'}`}
            hitSlop={4}
            onPress={() => onRemove(value)}
            style={styles.chip}
          >
            <XIcon testID="Icon" size={22} color={COLOR_BLACK_800} style={styles.cross} />
            {label ? <Text style={styles.text}>{label}</Text> : null}
          </Touchable>
        ))}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingVertical: 12, borderTopWidth: 1, borderColor: COLOR_GREY_300 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  heading: { fontWeight: '500' },
  open: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    maxWidth: '100%',
    paddingHorizontal: 10,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GREY_300,
  },
  cross: { flexShrink: 0 },
  text: { flexShrink: 1 },
});
