import type { ComponentType } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { ContactIconProps } from '@/components/icons/contacts/ContactIcon';
import { COLOR_BASE_WHITE, COLOR_PRIMARY } from '@/components/theme/tokens';

type Props = {
  /** One of the icons of `components/icons/contacts`. */
  Icon: ComponentType<ContactIconProps>;
  label: string;
  onPress: () => void;
  isBusy?: boolean;
};

/** A small round button that reaches somebody about a request. */
export const ContactButton = ({ Icon, label, onPress, isBusy = false }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ busy: isBusy, disabled: isBusy }}
    disabled={isBusy}
    onPress={onPress}
    style={({ pressed }) => [styles.target, pressed && styles.pressed]}
  >
    {isBusy ? (
      <View style={[styles.circle, styles.busy]}>
        <ActivityIndicator accessibilityLabel="Loading" size="small" color={COLOR_BASE_WHITE} />
      </View>
    ) : (
      <Icon style={styles.circle} />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  circle: { marginRight: 0, backgroundColor: COLOR_PRIMARY },
  busy: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
