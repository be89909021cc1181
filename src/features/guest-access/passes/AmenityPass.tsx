import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { EmptyNote } from '@/components/EmptyNote';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { BORDER, COLOR_BASE_WHITE, COLOR_GREY_300, RADIUS, SPACE } from '@/components/theme/tokens';
import { failureText } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserId } from '@/core/session/state';
import { onSessionEnd, useAppSelector } from '@/core/store';
import { getGuestPasses } from '../api';
import type { GuestPassProfile } from '../records';

/** What was shown last: at many a pool or gym no phone has reception. */
const known = new Map<number, GuestPassProfile>();
onSessionEnd(() => known.clear());

const load = async (userId: number) => {
  const { data } = await getGuestPasses(userId).catch((failure) => {
    throw new Error(failureText(failure, 'Failed to fetch guest passes'));
  });
  if (data) known.set(userId, data);
  return data || null;
};

/** What a resident shows at the desk, and how many guests may still come along this year. */
export function AmenityPass() {
  const userId = useAppSelector(selectUserId);
  const {
    data: profile,
    error,
    isLoading,
    reload,
    refresh,
    isRefreshing,
  } = useRequest(() => load(Number(userId)), userId && ['passes', userId], {
    initial: known.get(Number(userId)),
  });

  if (error && !profile) return <LoadFailure error={error} onRetry={reload} style={styles.page} />;
  if (isLoading && !profile) return <Loading isSmall style={styles.page} />;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      {profile ? (
        <>
          <View style={styles.card}>
            <Text size="heading" accessibilityRole="header" style={styles.title}>
              Your Access Code
            </Text>
            <Text size="body" style={styles.centred}>
              Show this code to staff to check in and access the amenity
            </Text>
            <View accessible accessibilityRole="image" accessibilityLabel="QR code">
              <QRCode value={String(profile.id)} size={195} />
            </View>
            <View>
              <Text size="caption" style={styles.centred}>
                Unique ID
              </Text>
              <Text size="title" style={styles.code}>
                {profile.id}
              </Text>
            </View>
          </View>
          <View style={styles.box}>
            <Text size="large" accessibilityRole="header" style={styles.title}>
              Guest Passes (For Non-Residents)
            </Text>
            <Text size="body">
              Guest passes are used when you bring non-residents with you. Guest passes refresh
              yearly. You have shared guest passes with your household members
            </Text>
            <View style={styles.panel}>
              <Text size="title" style={styles.count}>
                {profile.totalPasses - profile.usedPasses}/{profile.totalPasses}
              </Text>
              <Text size="body">passes left</Text>
            </View>
          </View>
        </>
      ) : (
        <EmptyNote title="No guest pass information available" />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { gap: SPACE.large, padding: 15 },
  card: {
    ...BORDER,
    alignItems: 'center',
    gap: SPACE.large,
    padding: SPACE.large,
    borderRadius: RADIUS.medium,
  },
  title: { fontWeight: '600' },
  centred: { textAlign: 'center' },
  code: { fontWeight: '600', letterSpacing: 2, textAlign: 'center' },
  box: {
    gap: SPACE.medium,
    padding: SPACE.large,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_300,
  },
  panel: {
    alignItems: 'center',
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  count: { fontWeight: 'bold' },
});
