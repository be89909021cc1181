import { FunnelIcon } from 'phosphor-react-native/src/icons/Funnel';
import { useRef } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { FabIcon } from './icons/pictures/FabIcon';
import { OutgoingCall } from './icons/pictures/OutgoingCall';
import { useKeepClear } from './overlay/keepClear';
import { Text } from './Text';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, RADIUS } from './theme/tokens';

type Props = {
  /** Runs as soon as the finger touches the button. */
  onPress?: () => void;
  icon?: string;
  text?: string;
  styles?: StyleProp<ViewStyle>;
  testID?: string;
};

const NAMES: Partial<Record<string, string>> = { filter: 'Filter', plus: 'Add' };

/** The round button that floats over the lower right corner of a screen. */
export function Fab({ onPress, icon = '', text = '', styles: style, testID }: Props) {
  const isTouched = useRef(false);

  return (
    <Pressable
      ref={useKeepClear()}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={text || NAMES[icon] || 'Actions'}
      onPressIn={() => {
        isTouched.current = true;
        onPress?.();
      }}
      // A screen reader presses without a touch.
      onPress={() => {
        if (!isTouched.current) onPress?.();
        isTouched.current = false;
      }}
      style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
    >
      <Glyph icon={icon} />
      {text ? (
        <Text numberOfLines={1} maxFontSizeMultiplier={1.5} style={styles.text}>
          {text.toUpperCase()}
        </Text>
      ) : null}
    </Pressable>
  );
}

function Glyph({ icon }: { icon: string }) {
  if (icon === 'filter') return <FunnelIcon size={26} color={COLOR_BASE_WHITE} />;
  if (icon === 'plus')
    return (
      <Text allowFontScaling={false} style={styles.plus}>
        +
      </Text>
    );
  if (icon === 'call') return <OutgoingCall width={28} height={28} fill={COLOR_BASE_WHITE} />;
  return <FabIcon testID="FabIcon" width={28} height={28} fill={COLOR_BASE_WHITE} />;
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    zIndex: 1,
    width: 66,
    height: 66,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_PRIMARY,
    boxShadow: '0 4px 10px rgba(0, 0, 0, 0.3)',
  },
  pressed: { opacity: 0.8 },
  plus: { color: COLOR_BASE_WHITE, fontSize: 40, lineHeight: 34, fontWeight: '300' },
  text: { maxWidth: 56, color: COLOR_BASE_WHITE, fontSize: 7 },
});
