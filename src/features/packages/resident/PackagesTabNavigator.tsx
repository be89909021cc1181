import { GearIcon } from 'phosphor-react-native/src/icons/Gear';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { createTabs } from '@/components/tabs/createTabs';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from '../api';
import { PackagesPending } from './PackagesPending';
import { PackagesReceived } from './PackagesReceived';

const { Tabs, Tab } = createTabs<{ Pending: undefined; Received: undefined }>();
const FAILURE = 'An error occurred during the fetch of the settings.';

/** The resident's packages. */
export function PackagesTabNavigator({ navigation }: ScreenProps<'APP_PACKAGES_PENDING'>) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { data, error, reload } = useRequest(
    () => getPackagesSettings(Number(buildingId)),
    buildingId && ['packageSettings', buildingId],
  );
  const settings = data?.data;
  useFailureMessage(error && FAILURE, Boolean(settings));

  if (!settings) return error ? <LoadFailure error={FAILURE} onRetry={reload} /> : <Loading />;
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <Tabs isLazy>
          <Tab name="Pending">{() => <PackagesPending settings={settings} />}</Tab>
          <Tab name="Received">{() => <PackagesReceived settings={settings} />}</Tab>
        </Tabs>
      </View>
      <ScrollViewFooter style={styles.footer}>
        <Button
          light
          size="medium"
          style={styles.button}
          onPress={() => navigation.navigate(SCREEN_NAMES.APP_PACKAGES_SETTINGS, { settings })}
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
