import { useNavigation } from '@react-navigation/native';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  selectCoolAutomationMode,
  selectCoolAutomationStatus,
  selectCoolAutomationTemperature,
} from '../state/smartHome';
import { changeUnit } from './changeUnit';
import { MODES } from './modes';

type Props = { name: string; index: number };

/** A unit in the list, with what people change most. */
export function AirConditioner({ name, index }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();
  const mode = useAppSelector(selectCoolAutomationMode(index));
  const isOn = useAppSelector(selectCoolAutomationStatus(index)) ?? false;
  const temperature = useAppSelector(selectCoolAutomationTemperature(index));
  const { Icon, color } = mode ? MODES[mode] : {};

  const open = () => navigation.navigate(SCREEN_NAMES.APP_AIR_CONDITIONER, { index, title: name });

  return (
    <Card style={styles.card}>
      <Touchable style={styles.head} onPress={open}>
        <View style={styles.unit}>
          <Text size="heading" style={styles.strong}>
            {name}
          </Text>
          {Icon && (
            <View style={styles.mode}>
              <Text size="large" style={styles.grey}>
                Mode:
              </Text>
              <Icon size={24} color={color} />
              <Text size="large" style={{ color }}>
                {mode}
              </Text>
            </View>
          )}
        </View>
        <View style={styles.setPoint}>
          <Text style={styles.grey}>Set at:</Text>
          <Text size="title" style={styles.strong}>
            {temperature ?? '--'}°F
          </Text>
        </View>
        <CaretRightIcon size={20} color={COLOR_BLACK_500} />
      </Touchable>
      <View style={styles.status}>
        <SwitchRow
          label={`Status: ${isOn ? 'On' : 'Off'}`}
          accessibilityLabel={`${name}, status`}
          isOn={isOn}
          onChange={() => dispatch(changeUnit(index, 'status', !isOn))}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: SPACE.large, paddingBottom: 0, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    paddingBottom: SPACE.large,
    ...ROW_LINE,
  },
  unit: { flex: 1, gap: SPACE.small },
  strong: { fontWeight: '600' },
  grey: { color: COLOR_BLACK_500 },
  mode: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
  setPoint: { alignItems: 'flex-end' },
  /** The row's own line would double the edge of the card. */
  status: { marginBottom: -1 },
});
