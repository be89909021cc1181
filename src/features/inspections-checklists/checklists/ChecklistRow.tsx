import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BLUE_500, LIST_ROW, SPACE } from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { useZone } from '@/core/building/state';
import { useNow } from '@/core/time/clock';
import type { AssignedChecklist } from '../records';
import { isStartable, statusLine } from './status';

type Props = {
  checklist: AssignedChecklist;
  /** The list loads anew, and may know better in a moment. */
  isLoading: boolean;
  onStart: () => void;
  onUpdate: () => void;
};

export function ChecklistRow({ checklist, isLoading, onStart, onUpdate }: Props) {
  const zone = useZone();
  const lines = useHasLargeText() ? 3 : 1;
  const line = statusLine(checklist, zone, useNow());
  return (
    <View style={[styles.row, isLoading && styles.dimmed]}>
      <View style={styles.texts}>
        <Text size="large" numberOfLines={lines} style={styles.name}>
          {checklist.name}
        </Text>
        {line && <Text style={{ color: line.color }}>{line.text}</Text>}
      </View>
      <Control {...{ checklist, isLoading, onStart, onUpdate }} />
    </View>
  );
}

function Control({ checklist: { name, status }, isLoading, onStart, onUpdate }: Props) {
  if (status === 'Revision Requested') {
    return (
      <Button
        danger
        size="medium"
        accessibilityLabel={`Update ${name}`}
        onPress={onUpdate}
        style={styles.button}
      >
        Update
      </Button>
    );
  }
  if (status === 'Pending Approval') {
    return (
      <Badge color="orange" isLight style={styles.badge}>
        Pending
      </Badge>
    );
  }
  if (!isStartable(status)) {
    return (
      <Badge color="blue" isLight style={styles.badge} role="img" accessibilityLabel="Completed">
        <CheckIcon size={16} color={COLOR_BLUE_500} />
      </Badge>
    );
  }
  return (
    <Button
      size="medium"
      accessibilityLabel={`Start ${name}`}
      disabled={isLoading}
      onPress={onStart}
      style={styles.button}
    >
      Start
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    ...LIST_ROW,
    flexWrap: 'wrap',
    alignContent: 'center',
    minHeight: 72,
    marginHorizontal: SPACE.large,
    paddingVertical: SPACE.small,
  },
  dimmed: { opacity: 0.5 },
  // Room for a word of large text: else the button goes below.
  texts: { flex: 1, minWidth: 176, gap: SPACE.tiny },
  name: { fontWeight: '600' },
  badge: { alignSelf: 'center', paddingHorizontal: 10 },
  button: { minWidth: 88, marginLeft: 'auto', paddingHorizontal: SPACE.medium },
});
