import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { GroupNotifications, GroupRecord } from '../records';
import { leaveGroup, readGroup, updateGroupNotifications } from '../state/groupActions';
import { selectGroupById } from '../state/groups';
import { GroupPicture } from './GroupPicture';
import { MemberAvatars } from './MemberAvatars';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GroupSettings: { group: GroupRecord };
  }
}

/** What a member is told of, who the others are, and the way out of the group. */
export function GroupSettings({ navigation, route }: ScreenProps<'GroupSettings'>) {
  const dispatch = useAppDispatch();
  const group = useAppSelector(selectGroupById)(route.params.group.id) ?? route.params.group;

  const saveOver = useSaveOver<GroupNotifications>();
  /** What was just switched, until the server has taken or refused it. */
  const [wanted, setWanted] = useState<GroupNotifications>();
  const settings = wanted ?? group.notification ?? { push: false, email: false };
  const { submit: change, isSubmitting } = useSubmit(async (next: GroupNotifications) => {
    setWanted(next);
    await saveOver({
      shown: settings,
      wanted: next,
      read: async () => (await dispatch(readGroup(group.id)))?.notification ?? settings,
      send: (newest) => dispatch(updateGroupNotifications(group.id, newest)),
    }).finally(() => setWanted(undefined));
    showMessage({ type: 'success', message: 'Notifications settings updated' });
  });

  const leaving = useQuestion(async () => {
    await dispatch(leaveGroup(group.id));
    if (navigation.isFocused()) {
      NavigationService.returnTo(SCREEN_NAMES.APP_GROUPS);
    }
    showMessage({ type: 'success', message: "You've left the group" });
  });

  return (
    <View style={styles.page}>
      <ScrollView>
        <GroupPicture image={group.image} style={styles.picture}>
          <Text size="title" accessibilityRole="header" style={styles.name}>
            {group.name}
          </Text>
        </GroupPicture>
        <View style={styles.content}>
          <Heading>Description</Heading>
          <Text style={styles.description}>{group.description}</Text>
          <Heading>Neighbors</Heading>
          {group.hideResidentsAvatar ? (
            <MemberAvatars members={group.members} limit={7} />
          ) : (
            <Text>{group.members?.count ?? 0} neighbors in this group</Text>
          )}
          <Heading>Notifications</Heading>
          <View>
            <SwitchRow
              label="Push notifications"
              isOn={settings.push}
              isDisabled={isSubmitting}
              onChange={(push) => void change({ ...settings, push })}
            />
            <SwitchRow
              label="E-mail notifications"
              isOn={settings.email}
              isDisabled={isSubmitting}
              onChange={(email) => void change({ ...settings, email })}
            />
          </View>
        </View>
      </ScrollView>
      <ScrollViewFooter>
        <Button size="large" onPress={() => leaving.ask()}>
          Leave group
        </Button>
      </ScrollViewFooter>
      <ConfirmationModal
        {...leaving.dialog}
        contentText="Are you sure you want to leave this group?"
        confirmButtonText="Yes"
      />
    </View>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text size="heading" accessibilityRole="header" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  picture: { minHeight: 200, justifyContent: 'flex-end', padding: 16 },
  name: { color: COLOR_BASE_WHITE, fontWeight: 'bold', textTransform: 'capitalize' },
  content: { gap: 8, padding: 16 },
  heading: { marginTop: 8, fontWeight: '600' },
  description: { lineHeight: 20 },
});
