import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { selectBuildingData } from '@/core/building/state';
import { isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import type { GroupPost } from '@/features/community-fitness/records';
import { Card, CardRow } from '../cards';

/** Posts of the building's groups. */
export function Announcements({ data }: { data: GroupPost[] }) {
  const { timezone } = useAppSelector(selectBuildingData);

  const open = ({ groupId, id }: GroupPost) =>
    NavigationService.navigate(SCREEN_NAMES.APP_GROUP_POST_VIEW, {
      post: { groupId, id },
      // Makes the page load the post, which the app may not hold yet.
      notificationId: 'dummy',
    });

  return (
    <CardRow gap={6}>
      {data.map((post) => (
        <Card
          key={post.id}
          onPress={() => open(post)}
          style={[styles.card, isOstrevin() && styles.brandCard]}
        >
          <View style={styles.top}>
            <Text style={styles.title}>{post.title}</Text>
            <Text style={styles.date}>{formatInZone(post.createdAt, 'MM/dd/yyyy', timezone)}</Text>
          </View>
          <Text style={styles.message}>{post.message}</Text>
        </Card>
      ))}
    </CardRow>
  );
}

const WIDEST = 230;
const styles = StyleSheet.create({
  card: { minWidth: 160, minHeight: 100, padding: 10, gap: 8 },
  brandCard: { minWidth: 296, minHeight: 112 },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, maxWidth: WIDEST, fontWeight: '600' },
  date: { fontSize: 12, lineHeight: 17 },
  message: { maxWidth: WIDEST, lineHeight: 20 },
});
