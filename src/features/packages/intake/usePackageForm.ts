import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { isBeingSent, mayBeThereSince } from '@/core/forms/drafts';
import { useForm } from '@/core/forms/useForm';
import { leave, SCREEN_NAMES, type ParamsOf, type ScreenNavigation } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { timeOf } from '@/core/time/zones';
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

/** What a package says beside its photo, which has another name at the server. */
const textOf = (values: PackageValues) => JSON.stringify({ ...values, image: '' });

/** The form of a package: a new one, or `packageData` to be corrected. */
export function usePackageForm({ id: clientId, buildingId, packageData }: ParamsOf<'AddPackage'>) {
  const navigation = useNavigation<ScreenNavigation>();
  const { settings } = usePackagesSettings(buildingId);

  /** The next one for the same resident may begin while the last one is still being sent. */
  const [draft] = useState(() => {
    if (packageData) return `package ${packageData.id}: details`;
    const place = `package for resident ${clientId}`;
    return isBeingSent(place) ? null : place;
  });

  const isRegistered = async (values: PackageValues, since: number) => {
    const { data } = await getPackages({ buildingId, clientId });
    return data.packages.some(
      (one) => textOf(valuesOf(one)) === textOf(values) && timeOf(one.checkinAt ?? 0) > since,
    );
  };

  const saveOver = useSaveOver<PackageValues>();
  const register = async (values: PackageValues) => {
    const triedAt = draft && mayBeThereSince(draft);
    if (triedAt && (await isRegistered(values, triedAt))) return;
    const sent = { ...values, clientId, buildingId };
    return addNewPackage(createFormData(sent), sent);
  };
  const correct = (old: PackageRecord, shown: PackageValues, wanted: PackageValues) =>
    saveOver({
      shown,
      wanted,
      read: async () => {
        const { data } = await getPackages({ buildingId, clientId });
        return valuesOf(data.packages.find(({ id }) => id === old.id) ?? old);
      },
      send: (values) =>
        updatePackage(
          createFormData({ ...values, clientId, buildingId, id: old.id }),
          old.id,
        ).catch(whenRefused(NOTIFICATIONS.WARNING)),
    });

  const form = useForm<PackageValues>({
    initialValues: valuesOf(packageData),
    schema: getValidationSchema(settings?.trackingNumberRequired),
    canSend: ({ isChanged }) => isChanged,
    isUnsaved: ({ isChanged }) => isChanged,
    draft,
    onSubmit: async (values, shown) => {
      await (packageData ? correct(packageData, shown, values) : register(values));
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
