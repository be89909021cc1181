import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CalendarWithCheckmark } from '@/components/icons/pictures/CalendarWithCheckmark';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_GREY_300,
  COLOR_GREY_800,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { getEventImageLink } from '@/core/links/fileLinks';
import { clock, endText, getModalDate } from '../data/eventTimes';
import type { EventRecord } from '../records';

type Props = { event: EventRecord; onPressAddToCalendar: () => void };

/** An event's picture or, without one, its name and time. */
export function EventHeader({ event, onPressAddToCalendar }: Props) {
  const { image, name, date } = event;
  if (!image) {
    return (
      <View style={styles.band}>
        <Text size="title" accessibilityRole="header" style={styles.centred}>
          {name}
        </Text>
        <Text size="large" style={styles.centred}>
          {`${clock(date)}-${endText(event)} | ${getModalDate(date)}`}
        </Text>
      </View>
    );
  }
  return (
    <View>
      <UriImage uri={getEventImageLink(image)} style={styles.picture} />
      <Button style={styles.button} placeholderStyle={styles.label} onPress={onPressAddToCalendar}>
        <CalendarWithCheckmark width={20} height={20} fill={COLOR_BASE_WHITE} />
        Add to calendar
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    gap: SPACE.small,
    padding: SPACE.huge,
    paddingBottom: 44,
    backgroundColor: COLOR_GREY_300,
  },
  centred: { textAlign: 'center' },
  picture: { width: '100%', height: 200, backgroundColor: COLOR_GREY_800 },
  button: {
    position: 'absolute',
    right: SPACE.medium,
    // Above the corner that the panel covers.
    bottom: 32,
    minHeight: 44,
    gap: SPACE.small,
    paddingHorizontal: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: '#000000b3',
  },
  label: { fontSize: 14, color: COLOR_BASE_WHITE },
});
