import {
  Fragment,
  startTransition,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { scrollKeys } from '../scrollKeys';
import type { LongListProps } from './LongList';
import { Pull } from './pullToRefresh';
import { useEndAfter } from './useEndAfter';

const PAGE = 10;
/** How high a row is thought to be until it has been drawn. */
const ROW_HEIGHT = 64;
/** As much of a row as has to be seen for it to be in view. */
const HALF = 0.5;

/**
 * React Native's own list works through all its rows at every few that it adds, which a slow
 * processor shows. Here ten rows come and go together, and drawing them gives way to the scrolling.
 */
export function LongList<Item>({
  data,
  renderItem,
  keyExtractor,
  ItemSeparatorComponent: Separator,
  ListHeaderComponent,
  ListFooterComponent,
  ListEmptyComponent,
  onEndReached,
  onRefresh,
  refreshing = false,
  onInView,
  isInverted = false,
  showsFirstAfter,
  showsEndAfter = 0,
  style,
  contentContainerStyle,
  testID,
}: LongListProps<Item>) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => scrollKeys?.(scroller.current), []);
  useEffect(() => {
    if (showsFirstAfter) scroller.current?.scrollTo({ y: 0, animated: false });
  }, [showsFirstAfter]);
  const followEnd = useEndAfter(scroller, showsEndAfter);

  const starts = Array.from({ length: Math.ceil(data.length / PAGE) }, (_, page) => page * PAGE);
  // What stands on its head is drawn from its end to its beginning, so that it also reads that way.
  const inOrder = <Part,>(parts: Part[]) => (isInverted ? parts.reverse() : parts);

  const inView = useRef(new Set<string>());
  const watchRow = (key: string) => (isInView: boolean) => {
    if (isInView === inView.current.has(key)) return;
    if (isInView) inView.current.add(key);
    else inView.current.delete(key);
    onInView?.(data.filter((item, index) => inView.current.has(keyExtractor(item, index))));
  };

  const renderRow = (item: Item, index: number) => {
    const separator = index > 0 && Separator && <Separator />;
    const key = keyExtractor(item, index);
    const row = renderItem({ item, index });
    return (
      <Fragment key={key}>
        {!isInverted && separator}
        {onInView ? <WatchedRow onChange={watchRow(key)}>{row}</WatchedRow> : row}
        {isInverted && separator}
      </Fragment>
    );
  };

  const parts = [
    <Fragment key="header">{ListHeaderComponent}</Fragment>,
    data.length === 0 && <Fragment key="empty">{ListEmptyComponent}</Fragment>,
    ...starts.map((start) => (
      <Page key={start} isFirst={start === 0} rows={Math.min(PAGE, data.length - start)}>
        {() =>
          inOrder(data.slice(start, start + PAGE).map((item, row) => renderRow(item, start + row)))
        }
      </Page>
    )),
    data.length > 0 && onEndReached && <End key={`end${data.length}`} onReached={onEndReached} />,
    <Fragment key="footer">
      {isInverted && ListFooterComponent ? (
        <div style={footerStyle}>{ListFooterComponent}</div>
      ) : (
        ListFooterComponent
      )}
    </Fragment>,
  ];

  return (
    <ScrollView
      ref={scroller}
      onContentSizeChange={followEnd}
      testID={testID}
      style={[style, isInverted && styles.inverted]}
      contentContainerStyle={contentContainerStyle}
    >
      {onRefresh && <Pull onRefresh={onRefresh} isRefreshing={refreshing} />}
      {inOrder(parts)}
    </ScrollView>
  );
}

type WatchedRowProps = { onChange: (isInView: boolean) => void; children: ReactNode };

function WatchedRow({ onChange, children }: WatchedRowProps) {
  const place = useRef<HTMLDivElement>(null);
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    const stop = watch(
      place.current,
      ({ intersectionRatio, boundingClientRect }) => {
        // Another screen covers the list.
        if (boundingClientRect.width > 0) tell(intersectionRatio >= HALF);
      },
      { rootMargin: '0px', threshold: HALF },
    );
    return () => {
      stop?.();
      tell(false);
    };
  }, []);
  return (
    <div ref={place} style={rowStyle}>
      {children}
    </div>
  );
}

type PageProps = { isFirst: boolean; rows: number; children: () => ReactNode };

function Page({ isFirst, rows, children }: PageProps) {
  const place = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(isFirst);
  const [height, setHeight] = useState<number>();

  useEffect(
    () =>
      watch(place.current, ({ isIntersecting, target, boundingClientRect }) => {
        // Another screen covers the list: it is to be found again as it was left.
        if (boundingClientRect.width === 0) return;
        // Whoever is in a field or on a button there stays in it.
        if (!isIntersecting && target.contains(document.activeElement)) return;
        if (!isIntersecting && target.hasChildNodes()) setHeight(boundingClientRect.height);
        startTransition(() => setIsNear(isIntersecting));
      }),
    [],
  );

  const minHeight = isNear ? undefined : (height ?? rows * ROW_HEIGHT);
  return (
    <div ref={place} style={{ ...pageStyle, minHeight }}>
      {isNear && children()}
    </div>
  );
}

function End({ onReached }: { onReached: () => void }) {
  const place = useRef<HTMLDivElement>(null);
  const reach = useEffectEvent(onReached);
  useEffect(() => watch(place.current, ({ isIntersecting }) => isIntersecting && reach()), []);
  return <div ref={place} style={{ height: 1 }} />;
}

/** Tells when an element comes within a screen of what is shown of its list, and when it leaves. */
function watch(
  element: HTMLElement | null,
  onChange: (entry: IntersectionObserverEntry) => void,
  options: IntersectionObserverInit = { rootMargin: '100% 0px' },
) {
  if (!element) return;
  let root = element.parentElement;
  while (root && getComputedStyle(root).overflowY !== 'auto') root = root.parentElement;
  const observer = new IntersectionObserver((entries) => onChange(entries[entries.length - 1]), {
    root,
    ...options,
  });
  // It tells of changes only, and misses them while another screen covers the list. Coming back
  // changes the size, and so the element is looked at anew.
  const size = new ResizeObserver(() => {
    observer.unobserve(element);
    observer.observe(element);
  });
  size.observe(element);
  return () => {
    size.disconnect();
    observer.disconnect();
  };
}

const pageStyle = {
  display: 'flex',
  flexDirection: 'column',
  rowGap: 'inherit',
  contain: 'layout style',
} as const;

const rowStyle = { display: 'flex', flexDirection: 'column' } as const;

/** Whoever presses a button there for earlier rows keeps sight of the rows, not of the button. */
const footerStyle = { display: 'flex', flexDirection: 'column', overflowAnchor: 'none' } as const;

const styles = StyleSheet.create({
  // A browser then counts from the bottom, and what comes above moves nothing.
  inverted: { flexDirection: 'column-reverse' },
});
