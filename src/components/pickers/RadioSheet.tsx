import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { RadioButtonIcon } from 'phosphor-react-native/src/icons/RadioButton';
import { useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '../Button';
import { Modal } from '../dialogs/Modal';
import { Text } from '../Text';
import { COLOR_GREY_800, COLOR_PRIMARY, ROW_LINE, SPACE } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props<Option> = {
  title: string;
  isVisible: boolean;
  /** A tap beside the sheet. Without it, only a choice closes it. */
  onClose?: () => void;
  options: Option[];
  idOf: (option: Option) => string | number;
  nameOf: (option: Option) => string;
  /** In place of the name. */
  renderOption?: (option: Option) => ReactNode;
  chosen?: Option;
  onSave: (option: Option) => void;
  /** In place of the options: while they load, when that has failed, or when there are none. */
  instead?: ReactElement | null;
};

/** A sheet over the lower half of the window with one choice, which counts once it is saved. */
export function RadioSheet<Option>({ isVisible, onClose, ...choice }: Props<Option>) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onClose}
      isDocked
      swipeDirection={null}
      hasScrollableContent
      accessibilityLabel={choice.title}
      contentContainerStyle={[styles.panel, { height: height * 0.55 }]}
    >
      <Choice {...choice} />
    </Modal>
  );
}

/** It begins anew with each opening. */
function Choice<Option>(props: Omit<Props<Option>, 'isVisible' | 'onClose'>) {
  const { title, options, idOf, nameOf, renderOption, onSave, instead } = props;
  const [pending, setPending] = useState(props.chosen);
  const isPending = (option: Option) => pending !== undefined && idOf(option) === idOf(pending);

  return (
    <>
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        {title}
      </Text>
      {instead ?? (
        <FlatList
          role="radiogroup"
          style={styles.list}
          data={options}
          keyExtractor={(option) => String(idOf(option))}
          renderItem={({ item }) => (
            <Touchable
              accessibilityRole="radio"
              aria-checked={isPending(item)}
              onPress={() => setPending(item)}
              style={styles.row}
            >
              {renderOption?.(item) ?? (
                <Text size="large" style={styles.name}>
                  {nameOf(item)}
                </Text>
              )}
              {isPending(item) ? (
                <RadioButtonIcon weight="fill" color={COLOR_PRIMARY} />
              ) : (
                <CircleIcon color={COLOR_GREY_800} />
              )}
            </Touchable>
          )}
        />
      )}
      <Button
        size="large"
        style={styles.save}
        disabled={!pending || Boolean(instead)}
        onPress={() => pending && onSave(pending)}
      >
        Save
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 0 },
  title: { padding: SPACE.large, fontWeight: '600' },
  list: { flex: 1 },
  row: {
    ...ROW_LINE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.medium,
    minHeight: 56,
    marginHorizontal: SPACE.large,
    paddingVertical: SPACE.small,
  },
  name: { flexShrink: 1 },
  save: { margin: SPACE.large },
});
