import { StyleSheet, View } from 'react-native';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_600 } from '@/components/theme/tokens';
import { timeframeOptions } from '../data/constants';

type Props = {
  selectedOption: string | null;
  isDisabled?: boolean;
  onChange: (timeframe: string) => void;
};

const OPTIONS = timeframeOptions.map((option) => ({ ...option, id: option.value }));

/** When the staff may come, if not at any time. */
export const MaintenanceTimeframeAvailability = ({
  selectedOption,
  isDisabled,
  onChange,
}: Props) => (
  <View style={styles.block}>
    <Text size="body" style={styles.heading}>
      Availability for Maintenance Entry
    </Text>
    <Text size="body" style={styles.hint}>
      Specify the timeframe when you&apos;ll be available to allow maintenance staff entry
    </Text>
    <MultiChoiceList
      data={OPTIONS}
      selectedOptions={OPTIONS.filter(({ value }) => value === selectedOption)}
      isDisabled={isDisabled}
      onSelectCallback={([{ value }]) => value !== selectedOption && onChange(value)}
      styleContainer={styles.options}
      styleOption={styles.option}
    />
  </View>
);

const styles = StyleSheet.create({
  block: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLOR_GREY_600 },
  heading: { fontWeight: '600' },
  hint: { color: COLOR_BLACK_500 },
  options: { marginTop: 10 },
  option: { minHeight: 44, marginBottom: 0, paddingHorizontal: 0, borderWidth: 0 },
});
