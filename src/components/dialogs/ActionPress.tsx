import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { COLOR_BLACK_800, COLOR_GREY_300, COLOR_GREY_600, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';
import { Modal } from './Modal';

/** One key, the label, with what it does: `{ 'Take picture': openCamera }`. */
export type ActionPressAction = Partial<Record<string, () => void>>;

type Props = {
  actions?: ActionPressAction[];
  isVisible: boolean;
  /** Runs after every choice: the caller hides the sheet in it. */
  onCancel: () => void;
};

/** The sheet has to be gone before an action opens the camera or another dialog. */
const DELAY = 500;

export function ActionPress({ actions = [], isVisible, onCancel }: Props) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const choose = (run: () => void) => {
    onCancel();
    clearTimeout(timer.current);
    timer.current = setTimeout(run, DELAY);
  };

  return (
    <Modal
      isVisible={isVisible}
      swipeDirection={null}
      accessibilityLabel="Actions"
      contentContainerStyle={styles.card}
    >
      {actions
        .flatMap((action) => Object.entries(action))
        .map(
          ([label, run]) => run && <Row key={label} label={label} onPress={() => choose(run)} />,
        )}
      <Row label="Cancel" onPress={onCancel} isLight />
    </Modal>
  );
}

type RowProps = { label: string; onPress: () => void; isLight?: boolean };

const Row = ({ label, onPress, isLight = false }: RowProps) => (
  <Touchable
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.row, isLight && styles.light]}
  >
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    width: '80%',
    minHeight: '30%',
    marginHorizontal: 0,
    alignSelf: 'center',
    borderRadius: RADIUS.medium,
    padding: 16,
    gap: 12,
    justifyContent: 'center',
  },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_600,
  },
  light: { backgroundColor: COLOR_GREY_300 },
  label: {
    fontSize: 15,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: COLOR_BLACK_800,
  },
});
