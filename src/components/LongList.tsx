import type { ComponentType, ReactElement } from 'react';
import { FlatList, type StyleProp, type ViewStyle } from 'react-native';

export type LongListProps<Item> = {
  data: Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  keyExtractor: (item: Item, index: number) => string;
  ItemSeparatorComponent?: ComponentType;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
  ListEmptyComponent?: ReactElement;
  /** Once for each length of the list. */
  onEndReached?: () => void;
  onRefresh?: () => void;
  refreshing?: boolean;
  /**
   * Begins at the bottom, as a chat does: the first item is the lowest one. Whoever is there stays
   * there when an item comes; whoever reads further up keeps their place.
   */
  isInverted?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** How far from the bottom still counts as being there. */
const keepPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

/** For lists that can get long. Only the rows near the screen exist. */
export const LongList = <Item,>({
  isInverted = false,
  refreshing = false,
  ...rest
}: LongListProps<Item>) => (
  <FlatList
    {...rest}
    refreshing={refreshing}
    inverted={isInverted}
    maintainVisibleContentPosition={isInverted ? keepPlace : undefined}
    keyboardShouldPersistTaps="handled"
  />
);
