import { useNavigation } from '@react-navigation/native';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { leave, SCREEN_NAMES, type ParamsOf, type ScreenNavigation } from '@/core/navigation';
import { createFormData } from '@/core/utils/formData';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { addNewPackage, getPackages, updatePackage } from '../api';
import { cleanTrackingNumber, detectTrackingNumber } from '../data/trackingNumbers';
import type { PackageRecord } from '../records';
import { usePackagesSettings } from '../usePackagesSettings';
import { getValidationSchema, type PackageValues } from './packageRules';

/** In the order of the page: the first one that is wrong comes into sight. */
const valuesOf = (one?: PackageRecord): PackageValues => ({
  image: one?.image ?? '',
  location: one?.location ?? '',
  trackingNumber: one?.trackingNumber ?? '',
  carrier: one?.carrier ?? '',
  perishable: one?.perishable ?? false,
  comment: one?.comment ?? '',
});

/** What was changed here, in the package as it is by now: a colleague may have changed the rest. */
async function withNews(values: PackageValues, shown: PackageRecord): Promise<PackageValues> {
  const { buildingId, clientId } = shown;
  const { data } = await getPackages({ buildingId, clientId });
  const before = valuesOf(shown);
  const changed = Object.entries(values).filter(
    ([field, value]) => value !== before[field as keyof PackageValues],
  );
  const now = data.packages.find(({ id }) => id === shown.id) ?? shown;
  return { ...valuesOf(now), ...Object.fromEntries(changed) };
}

/** The form of a package: a new one, or `packageData` to be corrected. */
export function usePackageForm({ id: clientId, buildingId, packageData }: ParamsOf<'AddPackage'>) {
  const navigation = useNavigation<ScreenNavigation>();
  const { settings } = usePackagesSettings();

  const save = async (values: PackageValues) => {
    if (!packageData) return addNewPackage(createFormData({ ...values, clientId, buildingId }));
    const { id } = packageData;
    try {
      const body = { ...(await withNews(values, packageData)), clientId, buildingId, id };
      return await updatePackage(createFormData(body), id);
    } catch {
      throw new Error(NOTIFICATIONS.WARNING);
    }
  };

  const form = useForm<PackageValues>({
    initialValues: valuesOf(packageData),
    schema: getValidationSchema(settings?.trackingNumberRequired),
    canSend: ({ isChanged }) => isChanged,
    onSubmit: async (values) => {
      await save(values);
      leave(navigation);
      const message = packageData ? 'Package updated' : 'Package registered';
      showMessage({ type: 'success', message });
    },
  });

  const takeCode = (code: string) =>
    form.setValues({
      trackingNumber: cleanTrackingNumber(code),
      carrier: detectTrackingNumber(code).carrier ?? 'other',
    });
  const scan = () => {
    form.setFieldValue('carrier', '');
    navigation.navigate(SCREEN_NAMES.APP_SCAN_CODE, { onGoBack: takeCode });
  };

  return { form, scan };
}
