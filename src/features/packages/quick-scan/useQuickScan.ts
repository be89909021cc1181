import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { RequestFailure } from '@/core/requests/failures';
import { createFormData } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { addNewPackage } from '../api';
import { detectTrackingNumber } from '../data/trackingNumbers';
import { quickScanValidationSchema } from '../intake/packageRules';
import { useLabelReading } from './useLabelReading';
import { useResidentChoice } from './useResidentChoice';

type Values = {
  image: Picture | null;
  location: string;
  trackingNumber: string;
  carrier: string;
  /** All that stands on the label. */
  ocr: string;
};

const EMPTY: Values = { image: null, location: '', trackingNumber: '', carrier: '', ocr: '' };

/** One package on its way into the building: its photo, what the label says, and its resident. */
export function useQuickScan() {
  const residents = useResidentChoice();
  /** The server has refused a package with this number, and would refuse it again. */
  const [refusedNumber, setRefusedNumber] = useState<string | null>(null);

  const form = useForm({
    initialValues: EMPTY,
    schema: quickScanValidationSchema,
    onSubmit: async ({ image, location, ...label }) => {
      const { clientId, buildingId } = residents.chosen ?? {};
      // What the label didn't give is not sent.
      const { trackingNumber, carrier, ocr } = label;
      const given = {
        trackingNumber: trackingNumber || undefined,
        carrier: carrier || undefined,
        ocr: ocr || undefined,
      };
      try {
        await addNewPackage(createFormData({ clientId, buildingId, location, ...given, image }));
      } catch (failure) {
        const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
        if (isRefused) setRefusedNumber(trackingNumber);
        throw failure;
      }
      showMessage({ type: 'success', message: 'Package registered' });
      residents.choose(null);
      residents.clearSearch();
      setRefusedNumber(null);
      form.startFrom(EMPTY);
    },
  });

  const { isReading, read, stop } = useLabelReading({
    onText: (ocr) => {
      const { carrier, trackingNumber } = detectTrackingNumber(ocr);
      form.setValues(carrier ? { ocr, carrier, trackingNumber } : { ocr });
    },
    onName: residents.searchFor,
  });

  return {
    form,
    residents,
    isReading,
    canAdd: residents.chosen !== null && refusedNumber !== form.values.trackingNumber,
    takePhoto(photo: Picture) {
      form.setFieldValue('image', photo);
      read(photo.uri);
    },
    /** Another one is about to be taken; what is known of the package stays. */
    retakePhoto() {
      stop();
      form.setFieldValue('image', null);
    },
    removePhoto() {
      stop();
      form.setValues({ image: null, trackingNumber: '', carrier: '', ocr: '' });
      residents.clearSearch();
    },
  };
}
