import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { COLOR_BLACK_500, COLOR_GREY_600 } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props = {
  name: string;
  value?: string;
  /** Without it there is nothing to choose. */
  onPress?: () => void;
  isDisabled?: boolean;
};

/** A value of a form. A press leads to where it is chosen. */
export function ProfileItem({ name, value, onPress, isDisabled = false }: Props) {
  const texts = (
    <View style={styles.texts}>
      <Text size={value ? 'body' : 'large'} style={value ? styles.nameAbove : undefined}>
        {name}
      </Text>
      {value ? <Text size="large">{value}</Text> : null}
    </View>
  );
  if (!onPress) return <View style={styles.row}>{texts}</View>;
  return (
    <Touchable disabled={isDisabled} onPress={onPress} style={styles.row}>
      {texts}
      <CaretRightIcon size={20} color={COLOR_BLACK_500} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 52,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
  },
  texts: { flex: 1 },
  nameAbove: { color: COLOR_BLACK_500 },
});
