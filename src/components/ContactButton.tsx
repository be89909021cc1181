import type { ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ContactIconProps } from './icons/contacts/ContactIcon';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, RADIUS } from './theme/tokens';
import { Touchable } from './Touchable';

type Props = {
  /** One of the icons of `components/icons/contacts`. */
  Icon: ComponentType<ContactIconProps>;
  label: string;
  onPress: () => void;
  isBusy?: boolean;
};

/** A small round button that reaches somebody: by phone, chat or text message. */
export const ContactButton = ({ Icon, label, onPress, isBusy = false }: Props) => (
  <Touchable
    accessibilityLabel={label}
    accessibilityState={{ busy: isBusy, disabled: isBusy }}
    disabled={isBusy}
    onPress={onPress}
    style={styles.target}
  >
    {isBusy ? (
      <View style={[styles.circle, styles.busy]}>
        <ActivityIndicator accessibilityLabel="Loading" size="small" color={COLOR_BASE_WHITE} />
      </View>
    ) : (
      <Icon style={styles.circle} />
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: { marginRight: 0, backgroundColor: COLOR_PRIMARY },
  busy: {
    width: 30,
    height: 30,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
