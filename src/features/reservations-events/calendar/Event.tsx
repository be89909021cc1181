import { StyleSheet, View } from 'react-native';
import { AvatarCollection } from '@/components/AvatarCollection';
import { Checkmark } from '@/components/icons/pictures/Checkmark';
import { WebIcons } from '@/components/icons/WebIcons';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  COLOR_GREEN_400,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { useHasLargeText } from '@/components/useHasLargeText';
import { getEventImageLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { clock, clockAndDay, endText } from '../data/eventTimes';
import { useEventBuilding } from '../data/useEventBuilding';
import type { EventRecord } from '../records';

type Props = {
  event: EventRecord;
  /** Whether it stands under a later day than that on which it began. */
  isFromEarlier: boolean;
};

/** An event's card in the calendar. */
export function Event({ event, isFromEarlier }: Props) {
  const { id, name, date, type, image, place, clients, going, canceled } = event;
  const role = useAppSelector(selectUserRole);
  const lines = useHasLargeText() ? 2 : 1;
  const isReminder = type?.name === 'Reminder';
  const building = useEventBuilding(event);
  const where = role === 'Client' ? place : building;

  const start = (isFromEarlier ? clockAndDay : clock)(date);

  const open = () =>
    NavigationService.navigate(SCREEN_NAMES.APP_EVENT, { id, eventType: type?.name });

  return (
    <Touchable onPress={open} style={styles.card}>
      {image ? (
        <UriImage
          uri={getEventImageLink(image)}
          style={[StyleSheet.absoluteFill, styles.picture]}
        />
      ) : null}
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      <View style={[styles.line, styles.top]}>
        <View style={[styles.time, canceled && styles.canceled]}>
          {isReminder && type.icon && type.color ? (
            <WebIcons
              icon={type.icon}
              fill={type.color}
              width={12}
              height={12}
              circleStyle={styles.icon}
            />
          ) : null}
          <Text style={[styles.white, styles.hours]}>
            {canceled ? 'Cancelled' : `${start} - ${endText(event)}`}
          </Text>
        </View>
        {!event.hideAttendees && <AvatarCollection users={clients} blank />}
      </View>
      <View style={styles.line}>
        <View style={styles.names}>
          <Text size="large" numberOfLines={lines} style={[styles.white, styles.name]}>
            {name}
          </Text>
          {where ? (
            <Text numberOfLines={1} style={role === 'Client' ? styles.place : styles.white}>
              {where}
            </Text>
          ) : null}
        </View>
        {role === 'Client' && going && (
          <View style={styles.going}>
            <View style={styles.check}>
              <Checkmark width={12} height={12} fill={COLOR_BASE_WHITE} />
            </View>
            <Text style={styles.white}>Going</Text>
          </View>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 132,
    justifyContent: 'space-between',
    gap: SPACE.large,
    padding: SPACE.small,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    backgroundColor: COLOR_BLACK_300,
  },
  picture: { width: '100%', height: '100%' },
  veil: { backgroundImage: `linear-gradient(transparent, ${COLOR_BASE_BLACK})` },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.small,
  },
  top: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  time: {
    flexShrink: 1,
    marginRight: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.tiny,
    minHeight: 28,
    paddingHorizontal: SPACE.small,
    borderRadius: 14,
    backgroundColor: '#00000099',
  },
  hours: { flexShrink: 1 },
  canceled: { backgroundColor: '#7B1A1399' },
  icon: { width: 20, height: 20, borderRadius: RADIUS.round },
  names: { flexShrink: 1 },
  name: { fontWeight: '600' },
  white: { color: COLOR_BASE_WHITE },
  place: { color: '#ffffff99' },
  going: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
  check: {
    width: 20,
    height: 20,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_GREEN_400,
  },
});
