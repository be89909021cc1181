import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { getDraft, mayBeThereSince, useOpenDraft, usePlaceOfNew } from '@/core/forms/drafts';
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

  const placeOfNew = usePlaceOfNew(`package for resident ${clientId}`);
  const draft = packageData ? `package ${packageData.id}: details` : placeOfNew;
  /** Of a package that was left here unregistered. The next one may begin in its place. */
  const findLeft = () => (packageData ? undefined : getDraft<PackageValues>(draft));
  const [left, setLeft] = useState(findLeft);
  useOpenDraft(draft, () => setLeft(findLeft()));
  const sentPhoto = useRef(left?.image);

  const isRegistered = async (values: PackageValues, since: number) => {
    // Without a number, only the photo tells it from the next one by the same carrier.
    if (!values.trackingNumber && values.image !== sentPhoto.current) return false;
    const { data } = await getPackages({ buildingId, clientId });
    return data.packages.some(
      (one) => textOf(valuesOf(one)) === textOf(values) && timeOf(one.checkinAt ?? 0) > since,
    );
  };

  const saveOver = useSaveOver<PackageValues>();
  const register = async (values: PackageValues) => {
    const triedAt = mayBeThereSince(draft);
    if (triedAt && (await isRegistered(values, triedAt))) return;
    sentPhoto.current = values.image;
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

  const { image } = form.values;
  const takeCode = (found: Partial<PackageValues>) => {
    const isNext = left?.trackingNumber && left.trackingNumber !== found.trackingNumber;
    // It shows the package that was left.
    form.setValues(isNext && image === left.image ? { ...found, image: '' } : found);
  };

  const scan = () => {
    form.setFieldValue('carrier', '');
    navigation.navigate(SCREEN_NAMES.APP_SCAN_CODE, {
      isWanted: (code) => readBarcode(code) !== null,
      onGoBack: (code) => takeCode(readBarcode(code) ?? {}),
    });
  };

  return { form, scan, takeCode };
}
