import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Info } from '@/components/icons/controls/Info';
import { Pdf } from '@/components/icons/pictures/Pdf';
import { LinkedText } from '@/components/LinkedText';
import { Note } from '@/components/Note';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_400,
  COLOR_ORANGE_400,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingData } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { getNotificationImageLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { clipboard } from '@/platform/clipboard';
import { Picture } from '../Picture';
import { selectNotificationById, setAsRead } from '../state/portal';
import { trackingNumberIn } from './trackingNumber';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    Announcement: { id: number };
  }
}

/** The server's name for "no picture". */
const NO_PICTURE = 'notification_image.png';

/** One announcement. Opening it marks it as read on this device. */
export function Announcement({ navigation, route }: ScreenProps<'Announcement'>) {
  const { id } = route.params;
  const dispatch = useAppDispatch();
  const announcement = useAppSelector(selectNotificationById)(id);
  const { timezone } = useAppSelector(selectBuildingData);
  const [wasNew] = useState(announcement?.isOpen === false);

  const markRead = useEffectEvent(() => dispatch(setAsRead(id)));
  useEffect(() => void markRead(), []);

  if (!announcement) return <Note text="This announcement is not available." />;
  const { title, createdAt, description, file, image } = announcement;
  const hasPicture = Boolean(image) && image !== NO_PICTURE;
  const trackingNumber = trackingNumberIn(description);

  return (
    <View style={styles.page}>
      <ScrollView ignoreContentSize>
        {hasPicture && (
          <View style={styles.picture}>
            <Picture uri={getNotificationImageLink(image)} />
          </View>
        )}
        <View style={[styles.card, hasPicture && styles.raised]}>
          <View style={styles.line}>
            {wasNew && <View testID="newDot" style={styles.dot} />}
            <Text accessibilityRole="header" size="title" style={styles.title}>
              {title}
            </Text>
          </View>
          <Text style={styles.date}>{formatInZone(createdAt, 'cccc, MMMM dd', timezone)}</Text>
          {description ? (
            <>
              <View style={styles.line}>
                <Info type="dark_blue" />
                <Text size="large" style={styles.heading}>
                  Message:
                </Text>
              </View>
              <LinkedText size="large">{description}</LinkedText>
            </>
          ) : null}
          {file ? (
            <>
              <Text size="large" style={styles.heading}>
                View additional details:
              </Text>
              <Touchable
                onPress={() => navigation.navigate(SCREEN_NAMES.APP_FILE_VIEWER, { uri: file })}
                style={styles.file}
              >
                <Pdf />
                <Text size="large">Eventdetails.pdf</Text>
              </Touchable>
            </>
          ) : null}
        </View>
      </ScrollView>
      {trackingNumber !== null && <CopyButton number={trackingNumber} />}
    </View>
  );
}

function CopyButton({ number }: { number: string }) {
  const { submit } = useSubmit(async () => {
    await clipboard.copy(number);
    showMessage({ type: 'success', message: 'Tracking number has been copied' });
  });
  return (
    <View style={styles.floating}>
      <Button style={styles.button} onPress={submit}>
        Copy tracking number
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  picture: { height: 227, backgroundColor: COLOR_GREY_400 },
  card: {
    gap: 12,
    padding: 20,
    // What floats over the foot hides nothing.
    paddingBottom: 120,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: COLOR_BASE_WHITE,
  },
  raised: { marginTop: -20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: RADIUS.round, backgroundColor: COLOR_ORANGE_400 },
  title: { flex: 1, fontWeight: 'bold' },
  date: { color: COLOR_BLACK_500 },
  heading: { fontWeight: '600' },
  file: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  floating: { position: 'absolute', bottom: 24, alignSelf: 'center', maxWidth: '92%' },
  button: { minHeight: 48, paddingHorizontal: 24, borderRadius: RADIUS.round },
});
