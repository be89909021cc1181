import { FlatList, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import type { HouseholdMember } from '@/core/session/records';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_HOUSEHOLD_MEMBERS: { householdMembers: HouseholdMember[] };
  }
}

export const HouseholdMembers = ({ route }: ScreenProps<'APP_HOUSEHOLD_MEMBERS'>) => (
  <FlatList
    style={styles.list}
    data={route.params?.householdMembers}
    keyExtractor={({ id }, position) => `${id}${position}`}
    ItemSeparatorComponent={Separator}
    renderItem={({ item: { user } }) => (
      <View accessible style={styles.row}>
        <Avatar uri={getAvatarLink(user.avatar || 'avatar.png')} style={styles.picture} />
        <Text size="heading" style={styles.name}>
          {user.firstName} {user.lastName}
        </Text>
      </View>
    )}
  />
);

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  picture: {
    width: 60,
    height: 60,
    borderRadius: RADIUS.round,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
  },
  name: { flex: 1 },
  separator: { height: 1, marginHorizontal: 16, backgroundColor: COLOR_GREY_600 },
});
