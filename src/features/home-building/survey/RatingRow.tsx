import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/Touchable';
import type { SurveyRecord } from '../records';
import { RATINGS } from './ratingIcons';

type Props = {
  subtype: SurveyRecord['subtype'];
  /** The place of the chosen icon. */
  value: number | undefined;
  onChange: (value: number) => void;
  isDisabled: boolean;
};

/** Thumbs, faces or stars. */
export function RatingRow({ subtype, value, onChange, isDisabled }: Props) {
  const [touched, setTouched] = useState<number>();
  const ratings = (subtype && RATINGS[subtype]) ?? [];
  const shown = touched ?? value ?? -1;

  return (
    <View role="radiogroup" style={styles.row}>
      {ratings.map(({ label, Icon }, index) => (
        <Touchable
          key={label}
          accessibilityRole="radio"
          accessibilityLabel={label}
          aria-checked={value === index}
          disabled={isDisabled}
          onPressIn={() => setTouched(index)}
          onPressOut={() => setTouched(undefined)}
          onPress={() => onChange(index)}
        >
          <Icon isSelected={subtype === 'stars' ? index <= shown : index === shown} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Five stars are a little wider than the smallest phone's card is inside.
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginHorizontal: -8 },
});
