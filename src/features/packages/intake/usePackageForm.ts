import { useNavigation } from '@react-navigation/native';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { leave, SCREEN_NAMES, type ParamsOf, type ScreenNavigation } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { createFormData } from '@/core/utils/formData';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { addNewPackage, getPackages, updatePackage } from '../api';
import { readBarcode } from '../data/trackingNumbers';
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

/** The form of a package: a new one, or `packageData` to be corrected. */
export function usePackageForm({ id: clientId, buildingId, packageData }: ParamsOf<'AddPackage'>) {
  const navigation = useNavigation<ScreenNavigation>();
  const { settings } = usePackagesSettings(buildingId);

  const saveOver = useSaveOver<PackageValues>();
  const register = (values: PackageValues) => {
    const sent = { ...values, clientId, buildingId };
    return addNewPackage(createFormData(sent), sent);
  };
  const correct = (shown: PackageRecord, wanted: PackageValues) =>
    saveOver({
      shown: valuesOf(shown),
      wanted,
      read: async () => {
        const { data } = await getPackages({ buildingId, clientId });
        return valuesOf(data.packages.find(({ id }) => id === shown.id) ?? shown);
      },
      send: (values) =>
        updatePackage(
          createFormData({ ...values, clientId, buildingId, id: shown.id }),
          shown.id,
        ).catch(whenRefused(NOTIFICATIONS.WARNING)),
    });

  const form = useForm<PackageValues>({
    initialValues: valuesOf(packageData),
    schema: getValidationSchema(settings?.trackingNumberRequired),
    canSend: ({ isChanged }) => isChanged,
    onSubmit: async (values) => {
      await (packageData ? correct(packageData, values) : register(values));
      leave(navigation);
      const message = packageData ? 'Package updated' : 'Package registered';
      showMessage({ type: 'success', message });
    },
  });

  const scan = () => {
    form.setFieldValue('carrier', '');
    navigation.navigate(SCREEN_NAMES.APP_SCAN_CODE, {
      isWanted: (code) => readBarcode(code) !== null,
      onGoBack: (code) => form.setValues(readBarcode(code) ?? {}),
    });
  };

  return { form, scan };
}
