import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BLACK_500,
  COLOR_GREY_200,
  INPUT_PLACEHOLDER_COLOR,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { carMarks } from '../data/vehicle';
import { FieldLabel } from './FieldLabel';
import { SelectWithSearchModal } from './SelectWithSearchModal';

type Props = { make: string; onChange: (make: string) => void; isDisabled?: boolean };

/** Who has built the car. */
export function MakeField({ make, onChange, isDisabled }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.place}>
      <FieldLabel>Make</FieldLabel>
      <Touchable
        accessibilityLabel={make ? `Make, ${make}` : 'Select Make'}
        disabled={isDisabled}
        onPress={() => setIsOpen(true)}
        style={styles.field}
      >
        <Text style={[styles.text, !make && styles.placeholder]}>{make || 'Select Make'}</Text>
        <CaretRightIcon size={16} color={COLOR_BLACK_500} />
      </Touchable>
      <SelectWithSearchModal
        title="Select Make"
        items={carMarks}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onSelect={({ value }) => {
          onChange(value);
          setIsOpen(false);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: 2, marginBottom: 24 },
  field: {
    ...BORDER,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    // The texts of the fields around it begin there, too.
    paddingLeft: 5,
    paddingRight: SPACE.medium,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_200,
  },
  text: { fontSize: 15 },
  placeholder: { color: INPUT_PLACEHOLDER_COLOR },
});
