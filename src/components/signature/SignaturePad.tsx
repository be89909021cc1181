import { use, useImperativeHandle, useRef, useState, type ComponentRef, type Ref } from 'react';
import { PixelRatio, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { HoldPage } from '../SteadyScrollView';
import { Text } from '../Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_GREY_800 } from '../theme/tokens';
import { usePanHandlers } from '../usePanHandlers';
import { toPath, type Point } from './toPath';

export type SignaturePadHandle = {
  clear(): void;
  /** The drawing as a data address, the same size from every screen; null when there is none. */
  read(): Promise<string | null>;
};

type Props = {
  onStrokeEnd?: () => void;
  ref?: Ref<SignaturePadHandle>;
};

/** In pixels. */
const PICTURE_WIDTH = 900;

/** A place to sign with a finger or a mouse. It fills its parent. */
export function SignaturePad({ onStrokeEnd, ref }: Props) {
  const holdPage = use(HoldPage);
  const drawing = useRef<ComponentRef<typeof Svg>>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [strokes, setStrokes] = useState<Point[][]>([]);
  const endStroke = () => {
    holdPage(false);
    onStrokeEnd?.();
  };
  const handlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // A page that scrolls would take the stroke away.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => {
      const start: Point = [nativeEvent.locationX, nativeEvent.locationY];
      setStrokes((before) => [...before, [start]]);
      holdPage(true);
    },
    onPanResponderMove: (_, { dx, dy }) =>
      setStrokes((before) => {
        const stroke = before.at(-1) ?? [];
        const [[x, y] = [0, 0]] = stroke;
        return [...before.slice(0, -1), [...stroke, [x + dx, y + dy]]];
      }),
    onPanResponderRelease: endStroke,
    onPanResponderTerminate: endStroke,
  });

  useImperativeHandle(ref, () => ({
    clear: () => setStrokes([]),
    read: () =>
      new Promise((resolve) => {
        if (!strokes.length || !drawing.current) return resolve(null);
        // An iPhone counts in points, of which each is several pixels.
        const width = PICTURE_WIDTH / (Platform.OS === 'ios' ? PixelRatio.get() : 1);
        drawing.current.toDataURL((data) => resolve(`data:image/png;base64,${data}`), {
          width: Math.round(width),
          height: Math.round((width * size.height) / size.width),
        });
      }),
  }));

  return (
    <View
      testID="signaturePad"
      accessible
      accessibilityLabel="Signature. Draw with a finger."
      accessibilityHint="Double-tap and hold, then draw"
      style={[styles.pad, noBrowserScroll]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      {...handlers}
    >
      <View pointerEvents="none" style={styles.layer}>
        <Svg
          ref={drawing}
          width="100%"
          height="100%"
          viewBox={`0 0 ${size.width || 1} ${size.height || 1}`}
        >
          <Rect width="100%" height="100%" fill={COLOR_BASE_WHITE} />
          <Path
            d={strokes.map(toPath).join('')}
            fill="none"
            stroke="#000"
            strokeWidth={2.5}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </View>
      {/* The picture has a white ground; the grey that shows where to sign lies above it. */}
      <View pointerEvents="none" style={[styles.layer, styles.shade]}>
        <Text size="caption" style={styles.caption}>
          Sign
        </Text>
      </View>
    </View>
  );
}

const noBrowserScroll = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  pad: { flex: 1, overflow: 'hidden' },
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  /** White becomes #F1F1F1. */
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.055)', justifyContent: 'flex-end' },
  caption: {
    marginHorizontal: 16,
    paddingTop: 4,
    paddingBottom: 8,
    borderTopWidth: 1,
    borderColor: COLOR_GREY_800,
    color: COLOR_BLACK_500,
    textAlign: 'center',
  },
});
