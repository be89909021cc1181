import { SignInIcon } from 'phosphor-react-native/src/icons/SignIn';
import { SignOutIcon } from 'phosphor-react-native/src/icons/SignOut';
import { StyleSheet, View } from 'react-native';
import { DropdownActions } from '@/components/DropdownActions';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { config } from '@/core/config';
import { logout } from '@/core/session/actions';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ChatShortcut } from '@/features/messaging-calls';
import { disconnectSaltoSpace } from '../state/keylessAccess';
import { openLoginWindow } from '../vendors/loginWindow';
import { useGetProviders } from './useGetProviders';

const ICON = { size: 20, color: COLOR_BLACK_800 };

/** Signs in to the vendors of locks and out again; a visitor leaves the app here. */
export function KeylessHeader() {
  const dispatch = useAppDispatch();
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const { chatAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { isLoginUnavailable, isLogoutUnavailable } = useGetProviders();
  const isVisitor = config.VISITORS_APP_SALTO_SPACE;

  const login = {
    label: 'Log in',
    value: 'login' as const,
    icon: <SignInIcon {...ICON} />,
    isDisabled: isLoginUnavailable,
  };
  const leave = {
    label: 'Log out',
    value: 'logout' as const,
    icon: <SignOutIcon {...ICON} />,
    isDisabled: isLogoutUnavailable && !isVisitor,
  };

  const choose = ({ value }: { value: 'login' | 'logout' }) => {
    if (!isVisitor) return dispatch(openLoginWindow(value));
    dispatch(disconnectSaltoSpace());
    void dispatch(logout());
  };

  return (
    <View style={styles.row}>
      {isResident && chatAvailable && <ChatShortcut />}
      <DropdownActions data={isVisitor ? [leave] : [login, leave]} onSelect={choose} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
