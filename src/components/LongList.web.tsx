import {
  Fragment,
  startTransition,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import { ScrollView } from 'react-native';
import type { LongListProps } from './LongList';

const PAGE = 10;
/** How high a row is thought to be until it has been drawn. */
const ROW_HEIGHT = 64;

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
  style,
  contentContainerStyle,
  testID,
}: LongListProps<Item>) {
  const starts = Array.from({ length: Math.ceil(data.length / PAGE) }, (_, page) => page * PAGE);

  const renderRow = (item: Item, index: number) => (
    <Fragment key={keyExtractor(item, index)}>
      {index > 0 && Separator && <Separator />}
      {renderItem({ item, index })}
    </Fragment>
  );

  return (
    <ScrollView testID={testID} style={style} contentContainerStyle={contentContainerStyle}>
      {ListHeaderComponent}
      {data.length === 0 && ListEmptyComponent}
      {starts.map((start) => (
        <Page key={start} isFirst={start === 0} rows={Math.min(PAGE, data.length - start)}>
          {() => data.slice(start, start + PAGE).map((item, row) => renderRow(item, start + row))}
        </Page>
      ))}
      {data.length > 0 && onEndReached && <End key={data.length} onReached={onEndReached} />}
      {ListFooterComponent}
    </ScrollView>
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
        // Whoever is in a field or on a button there stays in it.
        if (!isIntersecting && target.contains(document.activeElement)) return;
        if (!isIntersecting && target.hasChildNodes()) setHeight(boundingClientRect.height);
        startTransition(() => setIsNear(isIntersecting));
      }),
    [],
  );

  const minHeight = isNear ? undefined : (height ?? rows * ROW_HEIGHT);
  return (
    <div ref={place} style={{ contain: 'layout style', minHeight }}>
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
function watch(element: HTMLElement | null, onChange: (entry: IntersectionObserverEntry) => void) {
  if (!element) return;
  let root = element.parentElement;
  while (root && getComputedStyle(root).overflowY !== 'auto') root = root.parentElement;
  const observer = new IntersectionObserver((entries) => onChange(entries[entries.length - 1]), {
    root,
    rootMargin: '100% 0px',
  });
  observer.observe(element);
  return () => observer.disconnect();
}
