import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { CaretUpIcon } from 'phosphor-react-native/src/icons/CaretUp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { ShopItem } from '../records';

/** More about an item of the shop, for whoever asks. */
export function ItemDescription({ name, description }: Pick<ShopItem, 'name' | 'description'>) {
  const [isOpen, setIsOpen] = useState(false);
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  const label = isOpen ? 'less info' : 'more info';

  return (
    <View style={styles.place}>
      {isOpen && description ? <LinkedText style={styles.text}>{description}</LinkedText> : null}
      <Touchable
        accessibilityLabel={`${label}: ${name}`}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.toggle}
      >
        <Text style={styles.light}>{label}</Text>
        <Caret size={14} color={COLOR_BLACK_500} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { borderTopWidth: 1, borderTopColor: COLOR_GREY_500 },
  text: { marginTop: 12 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  light: { color: COLOR_BLACK_500 },
});
