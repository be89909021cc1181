import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getClientPackagesSettings } from '../api';
import type { PackagesSettings as BuildingSettings } from '../records';
import { PackagesSettingsForm } from './PackagesSettingsForm';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** What the building offers. */
    PackageSettings: { settings: BuildingSettings };
  }
}

/** When the resident is away, and how their packages are brought. */
export function PackagesSettings({ navigation, route }: ScreenProps<'PackageSettings'>) {
  const { data, error, reload } = useRequest(getClientPackagesSettings);

  if (error) {
    return (
      <LoadFailure error="An error occurred while downloading the settings." onRetry={reload} />
    );
  }
  // Saved before they are known, they would be overwritten with nothing.
  if (!data) return <Loading />;
  return (
    <PackagesSettingsForm
      loaded={data.data ?? {}}
      allowASAP={Boolean(route.params.settings.allowASAP)}
      onSaved={() => navigation.isFocused() && navigation.goBack()}
    />
  );
}
