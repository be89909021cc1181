import {
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
} from 'react';
import { FlatList, type StyleProp, type ViewStyle, type ListViewToken } from 'react-native';
import { useEndAfter } from './useEndAfter';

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
  /** Told the rows in view, from the first one on, whenever they change. At least half of each is. */
  onInView?: (items: Item[]) => void;
  /**
   * Begins at the bottom, as a chat does: the first item is the lowest one. Whoever is there stays
   * there when an item comes; whoever reads further up keeps their place.
   */
  isInverted?: boolean;
  /** With each new value the list goes back to its first item, as after an own message in a chat. */
  showsFirstAfter?: string;
  /** With each new number above 0 the list goes to its end, as after an own comment. */
  showsEndAfter?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

const HALF = { itemVisiblePercentThreshold: 50 };

/** How far from the bottom still counts as being there. */
const keepPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

/** For lists that can get long. Only the rows near the screen exist. */
export function LongList<Item>({
  isInverted = false,
  refreshing = false,
  showsFirstAfter,
  showsEndAfter = 0,
  onInView,
  ...rest
}: LongListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const [inView, setInView] = useState<Item[]>();
  const tell = useEffectEvent((items: Item[]) => onInView?.(items));
  useEffect(() => {
    if (inView) tell(inView);
  }, [inView]);
  // React Native keeps to the function that it gets first.
  const [takeView] = useState(() => ({ viewableItems }: { viewableItems: ListViewToken[] }) => {
    setInView(viewableItems.map(({ item }) => item as Item));
  });
  useEffect(() => {
    if (showsFirstAfter) list.current?.scrollToOffset({ offset: 0 });
  }, [showsFirstAfter]);
  const followEnd = useEndAfter(list, showsEndAfter);
  return (
    <FlatList
      {...rest}
      ref={list}
      refreshing={refreshing}
      onContentSizeChange={followEnd}
      viewabilityConfig={HALF}
      onViewableItemsChanged={onInView && takeView}
      inverted={isInverted}
      maintainVisibleContentPosition={isInverted ? keepPlace : undefined}
      keyboardShouldPersistTaps="handled"
    />
  );
}
