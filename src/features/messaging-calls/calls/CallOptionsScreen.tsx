import { useIsFocused } from '@react-navigation/native';
import type { ScreenProps } from '@/core/navigation';
import type { CallClientData } from '../records';
import { OutgoingCallOptionsModal } from './OutgoingCallOptionsModal';
import { useCloseScreen } from './useCloseScreen';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_OUTGOING_CALL_OPTIONS_MODAL: CallClientData;
  }
}

/** The call options for whoever has no screen to place them on. */
export const CallOptionsScreen = ({ route }: ScreenProps<'APP_OUTGOING_CALL_OPTIONS_MODAL'>) => (
  <OutgoingCallOptionsModal
    isVisible={useIsFocused()}
    onClose={useCloseScreen()}
    clientData={route.params}
  />
);
