import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { leave, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { loadText } from '@/core/utils/loadText';
import { getClientPackagesSettings } from '../api';
import { usePackagesSettings } from '../usePackagesSettings';
import { PackagesSettingsForm } from './PackagesSettingsForm';

/** When the resident is away, and how their packages are brought. */
export function PackagesSettings({ navigation }: ScreenProps<'PackageSettings'>) {
  const { settings } = usePackagesSettings();
  const { data, error, reload } = useRequest(getClientPackagesSettings);

  if (error) {
    const text = loadText(error, 'An error occurred while downloading the settings.');
    return <LoadFailure error={text} onRetry={reload} />;
  }
  // Saved before they are known, they would be overwritten with nothing.
  if (!data) return <Loading />;
  return (
    <PackagesSettingsForm
      loaded={data.data ?? {}}
      allowASAP={Boolean(settings?.allowASAP)}
      onSaved={() => leave(navigation)}
    />
  );
}
