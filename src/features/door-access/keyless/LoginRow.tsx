import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_BASE_WHITE, SPACE } from '@/components/theme/tokens';
import { useAppDispatch } from '@/core/store';
import { openLoginWindow } from '../vendors/loginWindow';
import type { Provider } from './useGetProviders';
import { VendorLogo } from './VendorLogo';

type Props = { availableProviders: Provider[]; areAllProvidersAvailable: boolean };

/** For somebody who is signed in to no vendor yet. */
export function LoginRow({ availableProviders, areAllProvidersAvailable }: Props) {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.row}>
      <Button
        size="medium"
        style={styles.button}
        onPress={() => dispatch(openLoginWindow('login'))}
      >
        Login
      </Button>
      <View style={styles.logos}>
        {availableProviders.map(({ key, vendor }) => (
          <VendorLogo
            key={key}
            logo={vendor.logo}
            name={vendor.name}
            size={areAllProvidersAvailable ? 30 : 50}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.large,
    padding: SPACE.large,
    backgroundColor: COLOR_BASE_WHITE,
  },
  button: { paddingHorizontal: SPACE.huge },
  logos: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.tiny },
});
