import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  RADIUS,
} from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import type { GroupRecord } from '../records';
import { joinGroup } from '../state/groupActions';
import { GroupPicture } from './GroupPicture';
import { MemberAvatars } from './MemberAvatars';
import { useGroupWord } from './useGroups';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GroupPreview: { group: GroupRecord };
  }
}

/** A group that the resident hasn't joined. */
export function GroupPreview({ navigation, route }: ScreenProps<'GroupPreview'>) {
  const { group } = route.params;
  const dispatch = useAppDispatch();
  const building = useAppSelector(selectPopulatedBuilding);
  const word = useGroupWord();
  const reward = useReward('groups:join:first');

  const open = () => {
    if (navigation.isFocused()) {
      navigation.navigate(SCREEN_NAMES.APP_GROUP_VIEW, { groupId: group.id });
    }
  };
  const { submit: join, isSubmitting } = useSubmit(async () => {
    await dispatch(joinGroup(group.id));
    if (!reward.isAvailableRewardPoints) {
      showMessage({ type: 'success', message: 'Joining the group confirmed' });
    }
    reward.complete(open);
  });

  return (
    <View style={styles.page}>
      <ScrollView ignoreContentSize showsVerticalScrollIndicator={false}>
        <GroupPicture image={group.image} style={styles.picture} />
        <View style={styles.sheet}>
          <View style={[styles.row, styles.head]}>
            <MemberAvatars members={group.members} limit={5} />
            <Button size="medium" loading={isSubmitting} onPress={join} style={styles.join}>
              Join {word}
            </Button>
          </View>
          <View style={styles.row}>
            <Text size="title" accessibilityRole="header" style={styles.name}>
              {group.name}
            </Text>
            {reward.isAvailableRewardPoints && (
              <RewardPoints {...reward.isAvailableRewardPoints.activity} />
            )}
          </View>
          <Text style={styles.building}>{building?.name}</Text>
          <View style={styles.box}>
            <Text size="large" accessibilityRole="header" style={styles.bold}>
              Description
            </Text>
            <Text style={styles.description}>{group.description}</Text>
          </View>
          <Text style={styles.tip}>If you want to see all posts, Join {word} !</Text>
        </View>
      </ScrollView>
      <ScrollViewFooter>
        <Button size="large" loading={isSubmitting} onPress={join}>
          Join {word}
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  picture: { height: 220 },
  sheet: {
    gap: 12,
    marginTop: -20,
    padding: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: COLOR_BASE_WHITE,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  head: { flexWrap: 'wrap' },
  join: { minWidth: 110, paddingHorizontal: 16 },
  name: { flexShrink: 1, fontWeight: 'bold', textTransform: 'capitalize' },
  building: { color: COLOR_BLACK_500 },
  box: { gap: 8, padding: 16, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_300 },
  bold: { fontWeight: '600' },
  description: { lineHeight: 20 },
  tip: { color: COLOR_BLACK_500, textAlign: 'center' },
});
