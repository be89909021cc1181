import { CalendarXIcon } from 'phosphor-react-native/src/icons/CalendarX';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import type { useEventActions } from './useEventActions';

type Props = Pick<ReturnType<typeof useEventActions>, 'running' | 'ask'> & { isCanceled: boolean };

const ACTIONS = [
  { action: 'cancel', label: 'Cancel Event', Icon: CalendarXIcon },
  { action: 'delete', label: 'Delete Event', Icon: TrashIcon },
] as const;

/** For the building's team. What is canceled can still be deleted. */
export const EventActionPanel = ({ running, ask, isCanceled }: Props) => (
  <View style={styles.row}>
    {ACTIONS.filter(({ action }) => action === 'delete' || !isCanceled).map(
      ({ action, label, Icon }) => (
        <Button
          key={action}
          bordered
          size="medium"
          disabled={running !== undefined}
          loading={running === action}
          style={styles.button}
          placeholderStyle={styles.label}
          onPress={() => ask(action)}
        >
          <Icon size={20} color={COLOR_PRIMARY} />
          {label}
        </Button>
      ),
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.medium },
  button: { flex: 1, gap: SPACE.small },
  label: { fontSize: 14, color: COLOR_PRIMARY },
});
