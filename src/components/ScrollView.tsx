import { useState, type ReactNode } from 'react';
import { ScrollView as PlatformScrollView, type ScrollViewProps } from 'react-native';
import { Pull, refreshControl } from './lists/pullToRefresh';
import { scrollKeys } from './scrollKeys';

type Props = Pick<
  ScrollViewProps,
  | 'style'
  | 'contentContainerStyle'
  | 'testID'
  | 'nestedScrollEnabled'
  | 'onMomentumScrollEnd'
  | 'showsVerticalScrollIndicator'
  | 'showsHorizontalScrollIndicator'
> & {
  children?: ReactNode;
  /** Scrolls also when its content is short. */
  ignoreContentSize?: boolean;
  onRefresh?: () => void;
  isRefreshing?: boolean;
};

/** Scrolls when its content is taller than itself, or when it can be pulled to refresh. */
export function ScrollView({
  children,
  ignoreContentSize = false,
  onRefresh,
  isRefreshing = false,
  showsVerticalScrollIndicator = true,
  showsHorizontalScrollIndicator = true,
  ...rest
}: Props) {
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const refresh = onRefresh && { onRefresh, isRefreshing };

  return (
    <PlatformScrollView
      {...rest}
      ref={scrollKeys}
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      showsHorizontalScrollIndicator={showsHorizontalScrollIndicator}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={ignoreContentSize || Boolean(onRefresh) || contentHeight > height}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onContentSizeChange={(_, newHeight) => setContentHeight(newHeight)}
      refreshControl={refresh && refreshControl(refresh)}
    >
      {refresh && <Pull {...refresh} />}
      {children}
    </PlatformScrollView>
  );
}
