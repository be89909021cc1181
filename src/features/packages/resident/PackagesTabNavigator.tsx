import { GearIcon } from 'phosphor-react-native/src/icons/Gear';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { createTabs } from '@/components/tabs/createTabs';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { loadText } from '@/core/utils/loadText';
import { usePackagesSettings } from '../usePackagesSettings';
import { PackagesPending } from './PackagesPending';
import { PackagesReceived } from './PackagesReceived';

const { Tabs, Tab } = createTabs<{ Pending: undefined; Received: undefined }>();

/** The resident's packages. */
export function PackagesTabNavigator({ navigation }: ScreenProps<'APP_PACKAGES_PENDING'>) {
  const { settings, error, reload } = usePackagesSettings();
  const text = loadText(error, 'An error occurred during the fetch of the settings.');

  if (!settings) return error ? <LoadFailure error={text} onRetry={reload} /> : <Loading />;
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <Tabs isLazy>
          <Tab name="Pending" component={PackagesPending} />
          <Tab name="Received" component={PackagesReceived} />
        </Tabs>
      </View>
      <ScrollViewFooter style={styles.footer}>
        <Button
          light
          size="medium"
          style={styles.button}
          onPress={() => navigation.navigate(SCREEN_NAMES.APP_PACKAGES_SETTINGS)}
        >
          <GearIcon size={20} color={COLOR_PRIMARY} />
          Settings
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  footer: { paddingVertical: 8, boxShadow: 'none' },
  button: { gap: 8 },
});
