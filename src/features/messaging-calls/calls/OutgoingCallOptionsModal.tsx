import type { ComponentType } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GlobeIcon } from 'phosphor-react-native/src/icons/Globe';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { Modal } from '@/components/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_300, COLOR_PRIMARY } from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useLatest } from '@/core/requests/useRequest';
import { checkInternetConnection } from '@/core/utils/checkInternetConnection';
import { dial, withCountryCode } from '../data/dial';
import type { CallClientData } from '../records';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Whom the call is for; unknown only while the sheet is hidden. */
  clientData: CallClientData | undefined;
};

const QUESTION = 'How do you want to make this call?';

/** Over the building's maintenance line, or with the phone's own number. */
export function OutgoingCallOptionsModal({ isVisible, onClose, clientData }: Props) {
  const { height } = useWindowDimensions();
  const run = useLatest();

  const callFromApp = () => {
    onClose();
    run(checkInternetConnection, (isOnline) => {
      if (isOnline) NavigationService.navigate(SCREEN_NAMES.APP_CALL_SCREEN, clientData ?? {});
      else NavigationService.navigate(SCREEN_NAMES.APP_NO_INTERNET_MODAL);
    });
  };
  const callFromPhone = () =>
    dial(clientData?.clientPhone && withCountryCode(clientData.clientPhone));

  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      animationIn="slideInUp"
      animationOut="slideOutDown"
      accessibilityLabel={QUESTION}
      style={styles.bottom}
      contentContainerStyle={[styles.sheet, { minHeight: height / 5 }]}
    >
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.question}>
          {QUESTION}
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={onClose}
          style={styles.close}
        >
          <XCircleIcon size={24} color={COLOR_BLACK_800} />
        </Pressable>
      </View>
      <Option Icon={GlobeIcon} label="Call from the app" onPress={callFromApp} />
      <Option Icon={PhoneIcon} label="Call from your phone" onPress={callFromPhone} />
    </Modal>
  );
}

type OptionProps = {
  Icon: ComponentType<{ size: number; color: string }>;
  label: string;
  onPress: () => void;
};

const Option = ({ Icon, label, onPress }: OptionProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.option, pressed && styles.pressed]}
  >
    <Icon size={24} color={COLOR_PRIMARY} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: {
    marginHorizontal: 0,
    borderRadius: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  question: { flexShrink: 1, fontSize: 17, fontWeight: '600', color: COLOR_BLACK_800 },
  close: {
    width: 44,
    height: 44,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_300,
  },
  pressed: { opacity: 0.6 },
  label: { fontSize: 16, color: COLOR_BLACK_800 },
});
