import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_LIGHT_PRIMARY,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { Icon } from './icons';

type Choice<Value> = { value: Value; Icon: Icon };
type Props<Value> = {
  title: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  /** The icons say it all. */
  hidesTexts?: boolean;
  onChoose: (value: Value) => void;
};

/** One of a few settings, side by side. */
export const ChoiceRow = <Value extends string>({
  title,
  choices,
  chosen,
  hidesTexts = false,
  onChoose,
}: Props<Value>) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.part}>
    <Text size="large" style={styles.title}>
      {title}
    </Text>
    <View style={styles.row}>
      {choices.map(({ value, Icon }) => {
        const isChosen = value === chosen;
        const color = isChosen ? COLOR_BASE_WHITE : COLOR_PRIMARY;
        return (
          <Touchable
            key={value}
            accessibilityRole="radio"
            accessibilityLabel={value}
            aria-checked={isChosen}
            onPress={() => onChoose(value)}
            style={[styles.choice, isChosen && styles.chosen]}
          >
            <Icon color={color} />
            {!hidesTexts && (
              <Text numberOfLines={1} style={{ color }}>
                {value}
              </Text>
            )}
          </Touchable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  part: { gap: SPACE.small },
  title: { fontWeight: '600' },
  row: { flexDirection: 'row', gap: SPACE.small },
  choice: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.tiny,
    paddingHorizontal: SPACE.tiny,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_LIGHT_PRIMARY,
  },
  chosen: { backgroundColor: COLOR_PRIMARY },
});
