import { StyleSheet } from 'react-native';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { isOstrevin } from '@/core/config';
import type { SideMenuEntry } from './sideMenuTables';

type Props = { entry: SideMenuEntry; onPress: () => void };

export function HomeButton({ entry, onPress }: Props) {
  return (
    <Touchable
      ref={useKeepClear()}
      testID="SideMenuText"
      accessibilityLabel={entry.title}
      onPress={onPress}
      style={styles.button}
    >
      {entry.icon}
      <Text numberOfLines={1} style={styles.title}>
        {entry.title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 48,
    marginHorizontal: 16,
    borderRadius: RADIUS.round,
    backgroundColor: isOstrevin() ? COLOR_BLACK_800 : COLOR_PRIMARY,
  },
  title: { color: COLOR_BASE_WHITE, fontSize: 18 },
});
