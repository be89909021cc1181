import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import type { ReactElement } from 'react';
import { FlatList, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props<Item> = {
  title: string;
  items: Item[];
  renderItem: (item: Item) => ReactElement;
  onViewAllPress?: () => void;
  headerContainerStyle?: StyleProp<ViewStyle>;
};

/** A title over cards that lie side by side. */
export const HorizontalSection = <Item extends { id: number | string }>({
  title,
  items,
  renderItem,
  onViewAllPress,
  headerContainerStyle,
}: Props<Item>) => (
  <View>
    <View style={[styles.head, headerContainerStyle]}>
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {onViewAllPress && (
        <Touchable
          accessibilityLabel={`View all of ${title}`}
          onPress={onViewAllPress}
          style={styles.link}
        >
          <Text style={styles.linkText}>View All</Text>
          <ArrowRightIcon size={16} color={COLOR_PRIMARY} />
        </Touchable>
      )}
    </View>
    <FlatList
      horizontal
      // Without it, a mouse has no way to the cards that are out of sight.
      showsHorizontalScrollIndicator={Platform.OS === 'web'}
      data={items}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => renderItem(item)}
      initialNumToRender={4}
      contentContainerStyle={styles.cards}
    />
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
  },
  title: { flexShrink: 1, fontWeight: '600' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  linkText: { color: COLOR_PRIMARY },
  cards: { gap: 12, paddingHorizontal: 16 },
});
