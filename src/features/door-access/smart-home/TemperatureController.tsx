import { MinusIcon } from 'phosphor-react-native/src/icons/Minus';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_BLUE_300,
  COLOR_GREY_300,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useRequest } from '@/core/requests/useRequest';
import type { CoolAutomationUnit } from '../records';
import { getAmbientTempCA } from './cloud';
import { Thermometer } from './icons';
import { MODES } from './modes';

const LOWEST = 50;
const HIGHEST = 89;

type Props = {
  unit: CoolAutomationUnit;
  accessToken: string;
  onChange: (temperature: number) => void;
};

/** How warm it is, and how warm it is meant to be. */
export function TemperatureController({ unit, accessToken, onChange }: Props) {
  const { id, mode, status: isOn = false, temperature } = unit;
  const indoor = useRequest(() => getAmbientTempCA(accessToken, id), ['thermostats', id]);
  useFailureMessage(indoor.error && 'Something went wrong while fetching temperature');
  const { Icon } = mode ? MODES[mode] : {};
  const color = mode === 'Cool' ? COLOR_BLUE_300 : mode && MODES[mode].color;

  // A fan alone neither heats nor cools.
  const canChange = isOn && mode !== 'Fan' && temperature !== undefined;
  const changeBy = (degrees: number) => {
    const next = (temperature ?? 0) + degrees;
    if (next >= LOWEST && next <= HIGHEST) onChange(next);
  };
  const dimmed = !isOn && styles.dimmed;
  const step = (name: string, StepIcon: typeof PlusIcon, by: number) => (
    <Touchable
      accessibilityLabel={name}
      disabled={!canChange}
      onPress={() => changeBy(by)}
      style={[styles.step, !canChange && styles.dimmed]}
    >
      <StepIcon size={24} color={COLOR_PRIMARY} />
    </Touchable>
  );

  return (
    <View style={styles.block}>
      <View style={styles.indoor}>
        <Text style={styles.grey}>Indoor</Text>
        <View style={styles.row}>
          <Thermometer color={COLOR_BLACK_500} />
          <Text size="heading">{indoor.data}°F</Text>
        </View>
      </View>
      <View style={styles.controls}>
        {step('Cooler', MinusIcon, -1)}
        <View style={styles.centre}>
          {Icon && (
            <View style={[styles.mode, dimmed]}>
              <Icon size={20} color={color} />
              <Text style={[styles.modeName, { color }]}>{mode}</Text>
            </View>
          )}
          <Text accessibilityLiveRegion="polite" style={[styles.setPoint, dimmed]}>
            {temperature ?? '--'}
            <Text size="heading">°F</Text>
          </Text>
        </View>
        {step('Warmer', PlusIcon, 1)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: SPACE.large,
    padding: SPACE.large,
    borderRadius: RADIUS.large,
    backgroundColor: COLOR_BASE_WHITE,
  },
  indoor: { alignItems: 'center', gap: SPACE.tiny },
  grey: { color: COLOR_BLACK_500 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  step: {
    width: 56,
    height: 56,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_GREY_300,
  },
  centre: { alignItems: 'center', gap: SPACE.tiny },
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.tiny,
    paddingVertical: SPACE.tiny,
    paddingHorizontal: SPACE.medium,
    borderRadius: RADIUS.large,
    // The pale blue of cooling can't be read on anything light.
    backgroundColor: COLOR_BLACK_800,
  },
  modeName: { fontWeight: '600' },
  setPoint: { fontSize: 64, lineHeight: 72, fontWeight: '600' },
  dimmed: { opacity: 0.3 },
});
