import { createContext, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import {
  type ScrollView,
  StyleSheet,
  type HostInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Pull, refreshControl } from '../lists/pullToRefresh';
import { SteadyScrollView } from '../SteadyScrollView';
import { COLOR_BASE_WHITE } from '../theme/tokens';
import { FoundDraft, ShowFound } from './FoundDraft';
import { KeyboardFrame } from './KeyboardFrame';
import { ScrollViewFooter } from './ScrollViewFooter';

/** Room below the field that is written in, for its error, its rules and the button that follows. */
const BELOW_FIELD = 200;
/** Room for its label. */
const ABOVE_FIELD = 28;

/** A field tells its page that it has the focus, and null when it has lost it. */
export const ShowField = createContext<(field: HostInstance | null) => void>(() => {});

type Props = {
  /** Stays above what scrolls. */
  header?: ReactNode;
  children?: ReactNode;
  /** Stays below it, above the keyboard, in a `ScrollViewFooter`: the form's buttons. */
  footer?: ReactNode;
  footerStyle?: StyleProp<ViewStyle>;
  /** What a pull loads anew. */
  onRefresh?: () => void;
  isRefreshing?: boolean;
  /** When the keyboard closes, the page shows its beginning again. */
  returnsToTop?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A form that fills its place on the screen. The keyboard hides neither its buttons nor the field. */
export function FormPage({
  header,
  children,
  footer,
  footerStyle,
  onRefresh,
  isRefreshing = false,
  returnsToTop = false,
  contentStyle,
}: Props) {
  const refresh = onRefresh && { onRefresh, isRefreshing };
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const field = useRef<HostInstance>(null);
  const [found, setFound] = useState<string | null>(null);
  /** What of the content is in sight. */
  const view = useRef({ top: 0, height: 0 });

  const showField = () => {
    const content = scroller.current?.getInnerViewRef();
    if (!content) return;
    field.current?.measureLayout(content, (_left, top, _width, height) => {
      const { top: shownTop, height: shownHeight } = view.current;
      const highest = top - ABOVE_FIELD;
      const lowest = top + height + BELOW_FIELD - shownHeight;
      const target = Math.min(Math.max(shownTop, lowest), highest);
      if (target !== shownTop) scroller.current?.scrollTo({ y: Math.max(target, 0) });
    });
  };

  return (
    <ShowFound value={setFound}>
      <KeyboardFrame style={styles.page}>
        {header}
        <SteadyScrollView
          ref={scroller}
          bounces={Boolean(refresh)}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={50}
          onScroll={({ nativeEvent }) => {
            view.current.top = nativeEvent.contentOffset.y;
          }}
          // The keyboard has taken its place, or gone.
          onLayout={({ nativeEvent }) => {
            const { height } = nativeEvent.layout;
            const hasGrown = height > view.current.height;
            view.current.height = height;
            if (returnsToTop && hasGrown) scroller.current?.scrollTo({ y: 0 });
            else showField();
          }}
          style={styles.scroller}
          contentContainerStyle={[styles.content, contentStyle]}
          refreshControl={refresh && refreshControl(refresh)}
        >
          {refresh && <Pull {...refresh} />}
          <ShowField.Provider
            value={(focused) => {
              field.current = focused;
              // A browser tells of `autoFocus` before the field can be measured.
              queueMicrotask(showField);
            }}
          >
            {found && <FoundDraft draft={found} />}
            {children}
          </ShowField.Provider>
        </SteadyScrollView>
        {footer && <ScrollViewFooter style={footerStyle}>{footer}</ScrollViewFooter>}
      </KeyboardFrame>
    </ShowFound>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
  scroller: { flex: 1 },
  // The margin of the buttons at the foot.
  content: { padding: 15, paddingVertical: 24 },
});
