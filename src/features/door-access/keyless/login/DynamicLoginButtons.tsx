import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { LIST_ROW } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useAppDispatch } from '@/core/store';
import { signInTo, signOutOf } from '../../vendors/logins';
import { listedVendors } from '../../vendors/offers';
import { vendorsBy } from '../../vendors/registry';
import { useStandings } from '../../vendors/standings';
import type { Vendor } from '../../vendors/vendor';
import { useSituation } from '../useGetProviders';
import { VendorLogo } from '../VendorLogo';

const BUTTONS = vendorsBy('login');

/** The vendors of the building. Those that have nothing to sign in to, or out of, are pale. */
export function DynamicLoginButtons({ isLogin }: { isLogin: boolean }) {
  const dispatch = useAppDispatch();
  const situation = useSituation();
  const standings = useStandings();
  const isIn = (vendor: Vendor) => Boolean(vendor.marker(situation));
  return (
    <View>
      {listedVendors(BUTTONS, situation).map(({ key, vendor }) => (
        <LoginButton
          key={key}
          vendor={vendor}
          isDisabled={isLogin ? isIn(vendor) : !isIn(vendor) && standings[key]?.trouble !== 'ended'}
          onPress={() => void dispatch(isLogin ? signInTo(key) : signOutOf(key))}
        />
      ))}
    </View>
  );
}

type ButtonProps = { vendor: Vendor; isDisabled: boolean; onPress: () => void };

const LoginButton = ({ vendor: { name, logo }, isDisabled, onPress }: ButtonProps) => (
  <Touchable
    accessibilityLabel={name}
    accessibilityState={{ disabled: isDisabled }}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.row, isDisabled && styles.pale]}
  >
    <VendorLogo logo={logo} size={40} />
    <Text size="large" style={styles.name}>
      {name}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    ...LIST_ROW,
    minHeight: 56,
  },
  pale: { opacity: 0.2 },
  name: { flexShrink: 1 },
});
