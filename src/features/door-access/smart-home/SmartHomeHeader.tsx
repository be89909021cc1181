import { SignOutIcon } from 'phosphor-react-native/src/icons/SignOut';
import { StyleSheet, View } from 'react-native';
import { DropdownActions } from '@/components/DropdownActions';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ChatShortcut } from '@/features/messaging-calls';
import { selectCoolAutomationLogged } from '../state/smartHome';
import { signOutOfThermostats } from './account';

const ACTIONS = [
  { label: 'Log out', value: 'logout', icon: <SignOutIcon size={20} color={COLOR_BLACK_800} /> },
];

export function SmartHomeHeader() {
  const dispatch = useAppDispatch();
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const { chatAvailable } = useAppSelector(selectBuildingFeedFlags);
  const isSignedIn = useAppSelector(selectCoolAutomationLogged);
  const { submit: signOut } = useSubmit(() => dispatch(signOutOfThermostats()));

  return (
    <View style={styles.row}>
      {isResident && chatAvailable && <ChatShortcut />}
      {isSignedIn && <DropdownActions data={ACTIONS} onSelect={() => signOut()} />}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
