import { useIsFocused } from '@react-navigation/native';
import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Calendar } from '@/components/calendar/Calendar';
import { onBackAction } from '@/components/overlay/backAction';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_PRIMARY } from '@/components/theme/tokens';

type Props = {
  /** "2026-05-01" */
  selectedDate: string;
  onClose: () => void;
  onChange: (day: string) => void;
};

/** Stands in place of the schedule while another day is chosen. */
export function CalendarPicker({ selectedDate, onClose, onChange }: Props) {
  const [picked, setPicked] = useState(selectedDate);
  const isFocused = useIsFocused();
  const goBack = useEffectEvent(onClose);
  useEffect(() => (isFocused ? onBackAction(() => goBack()) : undefined), [isFocused]);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Button transparent size="medium" style={styles.back} onPress={onClose}>
        <ArrowLeftIcon size={20} color={COLOR_PRIMARY} />
        Back
      </Button>
      <Text size="title" accessibilityRole="header" style={styles.title}>
        Select Date
      </Text>
      <Calendar initialMonth={selectedDate} chosenDays={[picked]} onDayPress={setPicked} />
      <Button
        size="large"
        onPress={() => {
          onChange(picked);
          onClose();
        }}
      >
        Apply
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { gap: 12, padding: 16 },
  back: { alignSelf: 'flex-start', gap: 8 },
  title: { fontWeight: 'bold', textAlign: 'center' },
});
