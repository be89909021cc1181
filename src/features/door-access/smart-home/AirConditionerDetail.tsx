import { PowerIcon } from 'phosphor-react-native/src/icons/Power';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Note } from '@/components/Note';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { CoolAutomationUnit } from '../records';
import { selectCoolAutomationAccessToken } from '../state/smartHome';
import { changeUnit, useUnits } from './changeUnit';
import { ChoiceRow } from './ChoiceRow';
import type { Setting } from './controls';
import {
  AirFlowAuto,
  AirFlowDiagonal,
  AirFlowHorizontal,
  AirFlowOff,
  AirFlowVertical,
  FanSpeedHigh,
  FanSpeedLow,
  FanSpeedMedium,
} from './icons';
import { MODES } from './modes';
import { SmartHomeAuth } from './SmartHomeAuth';
import { TemperatureController } from './TemperatureController';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The unit's place in the list, and its name. */
    AirConditioner: { index: number; title: string };
  }
}

const modes = [
  { value: 'Heat', Icon: MODES.Heat.Icon },
  { value: 'Cool', Icon: MODES.Cool.Icon },
  { value: 'Fan', Icon: MODES.Fan.Icon },
] as const;
const airFlows = [
  { value: 'horizontal', Icon: AirFlowHorizontal },
  { value: '45', Icon: AirFlowDiagonal },
  { value: 'vertical', Icon: AirFlowVertical },
  { value: 'auto', Icon: AirFlowAuto },
  { value: 'off', Icon: AirFlowOff },
] as const;
const fanSpeeds = [
  { value: 'Low', Icon: FanSpeedLow },
  { value: 'Medium', Icon: FanSpeedMedium },
  { value: 'High', Icon: FanSpeedHigh },
] as const;

/** All that can be set on one air conditioner. */
export function AirConditionerDetail({ route }: ScreenProps<'AirConditioner'>) {
  const index = route.params.index;
  const dispatch = useAppDispatch();
  const { isSignedIn, units } = useUnits();
  const unit = units.find((_, place) => place === index);
  const accessToken = useAppSelector(selectCoolAutomationAccessToken) ?? '';

  const change =
    <Name extends Setting>(name: Name) =>
    (value: CoolAutomationUnit[Name]) =>
      dispatch(changeUnit(index, name, value));

  if (!isSignedIn) return <SmartHomeAuth />;
  if (!unit) return <Note text="This thermostat is not signed in" />;
  const isOn = unit.status ?? false;
  const tint = isOn ? COLOR_BASE_WHITE : COLOR_PRIMARY;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TemperatureController
        unit={unit}
        accessToken={accessToken}
        onChange={change('temperature')}
      />
      <Button
        size="large"
        light={!isOn}
        style={styles.power}
        onPress={() => change('status')(!isOn)}
      >
        <PowerIcon size={24} color={tint} />
        {isOn ? 'Turn Off' : 'Turn On'}
      </Button>
      <ChoiceRow title="Mode:" choices={modes} chosen={unit.mode} onChoose={change('mode')} />
      <ChoiceRow
        title="Air Flow:"
        choices={airFlows}
        chosen={unit.airFlow}
        hidesTexts
        onChoose={change('airFlow')}
      />
      <ChoiceRow
        title="Fan Speed:"
        choices={fanSpeeds}
        chosen={unit.fanSpeed}
        onChoose={change('fanSpeed')}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: SPACE.large, gap: 20 },
  power: { gap: SPACE.small },
});
