import { GlobeIcon } from 'phosphor-react-native/src/icons/Globe';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { useEffect, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_300, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useLatest } from '@/core/requests/useLatest';
import { checkInternetConnection } from '@/core/utils/checkInternetConnection';
import { dial, withCountryCode } from '../data/dial';
import type { CallClientData } from '../records';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Whom the call is for; unknown only while the sheet is hidden. */
  clientData: CallClientData | undefined;
};

/** Over the building's maintenance line, or with the phone's own number. */
export function OutgoingCallOptionsModal({ isVisible, onClose, clientData }: Props) {
  const run = useLatest();
  // A browser can't load what says that it is offline once it is.
  useEffect(() => {
    if (isVisible) import('./NoInternetModal').catch(() => {});
  }, [isVisible]);

  const callFromApp = () =>
    run(checkInternetConnection, (isOnline) => {
      onClose();
      if (isOnline) NavigationService.push(SCREEN_NAMES.APP_CALL_SCREEN, clientData ?? {});
      else NavigationService.push(SCREEN_NAMES.APP_NO_INTERNET_MODAL);
    });
  const callFromPhone = () =>
    dial(clientData?.clientPhone && withCountryCode(clientData.clientPhone));

  return (
    <DialogCard
      isSheet
      isVisible={isVisible}
      onClose={onClose}
      title="How do you want to make this call?"
      share={0.2}
    >
      <Option Icon={GlobeIcon} label="Call from the app" onPress={callFromApp} />
      <Option Icon={PhoneIcon} label="Call from your phone" onPress={callFromPhone} />
    </DialogCard>
  );
}

type OptionProps = {
  Icon: ComponentType<{ size: number; color: string }>;
  label: string;
  onPress: () => void;
};

const Option = ({ Icon, label, onPress }: OptionProps) => (
  <Touchable onPress={onPress} style={styles.option}>
    <Icon size={24} color={COLOR_PRIMARY} />
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_300,
  },
  label: { fontSize: 16, color: COLOR_BLACK_800 },
});
