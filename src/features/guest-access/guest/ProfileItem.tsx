import { StyleSheet, View } from 'react-native';
import { ChevronRight } from '@/components/icons/pictures/ChevronRight';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_600 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  title: string;
  value?: string;
  isDisabled?: boolean;
  /** Leads to where the value is chosen. */
  onPress: () => void;
};

/** A line of a guest's profile. */
export const ProfileItem = ({ title, value, isDisabled, onPress }: Props) => (
  <Touchable disabled={isDisabled} onPress={onPress} style={styles.row}>
    <View style={styles.texts}>
      <Text size={value ? 'body' : 'large'} style={value ? styles.titleAbove : undefined}>
        {title}
      </Text>
      {value ? <Text size="large">{value}</Text> : null}
    </View>
    <ChevronRight width={15} height={15} fill={COLOR_BLACK_500} />
  </Touchable>
);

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
  titleAbove: { color: COLOR_BLACK_500 },
});
