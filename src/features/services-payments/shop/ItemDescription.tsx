import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { CaretUpIcon } from 'phosphor-react-native/src/icons/CaretUp';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import type { ShopItem } from '../records';

/** More about an item of the shop, for whoever asks. */
export function ItemDescription({ name, description }: Pick<ShopItem, 'name' | 'description'>) {
  const [isOpen, setIsOpen] = useState(false);
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  const label = isOpen ? 'less info' : 'more info';

  return (
    <View style={styles.place}>
      {isOpen && description ? <LinkedText style={styles.text}>{description}</LinkedText> : null}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${name}`}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
      >
        <Text style={styles.light}>{label}</Text>
        <Caret size={14} color={COLOR_BLACK_500} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { borderTopWidth: 1, borderTopColor: COLOR_GREY_500 },
  text: { marginTop: 12 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  pressed: { opacity: 0.6 },
  light: { color: COLOR_BLACK_500 },
});
