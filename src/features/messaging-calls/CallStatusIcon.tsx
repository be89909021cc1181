import { PhoneIncomingIcon } from 'phosphor-react-native/src/icons/PhoneIncoming';
import { PhoneOutgoingIcon } from 'phosphor-react-native/src/icons/PhoneOutgoing';
import { PhoneXIcon } from 'phosphor-react-native/src/icons/PhoneX';
import { VoicemailIcon } from 'phosphor-react-native/src/icons/Voicemail';
import { View } from 'react-native';
import { COLOR_BLUE_500, COLOR_GREEN_500, COLOR_RED_500 } from '@/components/theme/tokens';

const missed = { Icon: PhoneXIcon, color: COLOR_RED_500 };
const ICONS = {
  Voicemail: { Icon: VoicemailIcon, color: COLOR_BLUE_500 },
  'Answered Inbound': { Icon: PhoneIncomingIcon, color: COLOR_GREEN_500 },
  'Answered Outbound': { Icon: PhoneOutgoingIcon, color: COLOR_GREEN_500 },
  'Unanswered Inbound': missed,
  'Unanswered Outbound': missed,
};

/** Whether the status tells what became of a call. */
export const isCallStatus = (status?: string): status is keyof typeof ICONS =>
  Object.hasOwn(ICONS, status ?? '');

/** Nothing for any other status. */
export function CallStatusIcon({ status, size }: { status?: string; size: number }) {
  if (!isCallStatus(status)) return null;
  const { Icon, color } = ICONS[status];
  return (
    <View role="img" aria-label={status}>
      <Icon size={size} color={color} weight="fill" />
    </View>
  );
}
