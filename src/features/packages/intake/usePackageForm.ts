import { useNavigation } from '@react-navigation/native';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ParamsOf, type ScreenNavigation } from '@/core/navigation';
import { createFormData } from '@/core/utils/formData';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { addNewPackage, updatePackage } from '../api';
import { cleanTrackingNumber, detectTrackingNumber } from '../data/trackingNumbers';
import { usePackagesSettings } from '../usePackagesSettings';
import { getValidationSchema, type PackageValues } from './packageRules';

/** The form of a package: a new one, or `packageData` to be corrected. */
export function usePackageForm({ id: clientId, buildingId, packageData }: ParamsOf<'AddPackage'>) {
  const navigation = useNavigation<ScreenNavigation>();
  const { settings } = usePackagesSettings();

  const save = async (values: PackageValues) => {
    const body = { ...values, clientId, buildingId };
    if (!packageData) return addNewPackage(createFormData(body));
    const { id } = packageData;
    return updatePackage(createFormData({ ...body, id }), id).catch(() => {
      throw new Error(NOTIFICATIONS.WARNING);
    });
  };

  const form = useForm<PackageValues>({
    // In the order of the page: the first one that is wrong comes into sight.
    initialValues: {
      image: packageData?.image ?? '',
      location: packageData?.location ?? '',
      trackingNumber: packageData?.trackingNumber ?? '',
      carrier: packageData?.carrier ?? '',
      perishable: packageData?.perishable ?? false,
      comment: packageData?.comment ?? '',
    },
    schema: getValidationSchema(settings?.trackingNumberRequired),
    canSend: ({ isChanged }) => isChanged,
    onSubmit: async (values) => {
      await save(values);
      if (navigation.isFocused()) navigation.goBack();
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
