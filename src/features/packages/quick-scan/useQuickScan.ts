import { useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { justNow } from '@/core/forms/drafts';
import { useForm } from '@/core/forms/useForm';
import { isInDoubt, RequestFailure } from '@/core/requests/failures';
import { createFormData } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { addNewPackage, hasNewPackage } from '../api';
import type { ResidentSummary } from '../data/residents';
import { detectTrackingNumber } from '../data/trackingNumbers';
import { quickScanValidationSchema } from '../intake/packageRules';
import { useResidents } from '../useResidents';
import { useLabelReading } from './useLabelReading';

type Values = {
  image: Picture | null;
  location: string;
  trackingNumber: string;
  carrier: string;
  /** All that stands on the label. */
  ocr: string;
};

const NO_LABEL = { image: null, trackingNumber: '', carrier: '', ocr: '' };
const EMPTY: Values = { ...NO_LABEL, location: '' };

/** Labels are often printed in capitals. */
const isSame = (name: string, other: string) => name.toLowerCase() === other.toLowerCase();

/** One package on its way into the building: its photo, what the label says, and its resident. */
export function useQuickScan() {
  const { list, setSearch } = useResidents();
  /** As it is typed; the search itself waits for a pause. */
  const [searchText, setSearchText] = useState('');
  const searchFor = (name: string) => {
    setSearchText(name);
    setSearch(name);
  };
  const [resident, setResident] = useState<ResidentSummary | null>(null);
  /** The server has refused a package with this number, and would refuse it again. */
  const [refusedNumber, setRefusedNumber] = useState<string | null>(null);

  /** The photo that was sent last without an answer, and since when its package may be there. */
  const lost = useRef<{ image: Picture | null; since: number }>(null);

  const form = useForm({
    initialValues: EMPTY,
    schema: quickScanValidationSchema,
    // The next package must never find the last one's label.
    draft: null,
    canSend: ({ values }) => resident !== null && values.trackingNumber !== refusedNumber,
    onSubmit: async ({ trackingNumber, carrier, ocr, ...rest }) => {
      const sent = {
        clientId: resident?.clientId,
        buildingId: resident?.buildingId,
        // What the label didn't give is not sent.
        trackingNumber: trackingNumber || undefined,
        carrier: carrier || undefined,
        ocr: ocr || undefined,
        ...rest,
      };
      const lostAt = lost.current?.image === rest.image ? lost.current.since : undefined;
      const since = lostAt ?? justNow();
      // One with a number isn't taken in twice.
      const isThere = lostAt && !trackingNumber && (await hasNewPackage(sent, since));
      if (!isThere) {
        await addNewPackage(createFormData(sent), sent).catch((failure) => {
          if (isInDoubt(failure)) lost.current = { image: rest.image, since };
          const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
          if (isRefused) setRefusedNumber(trackingNumber);
          throw failure;
        });
      }
      showMessage({ type: 'success', message: 'Package registered' });
      searchFor('');
      setResident(null);
      setRefusedNumber(null);
      form.startFrom(EMPTY);
    },
  });

  const { isReading, read, stop } = useLabelReading({
    onText: (ocr) => {
      const { carrier, trackingNumber } = detectTrackingNumber(ocr);
      form.setValues(carrier ? { ocr, carrier, trackingNumber } : { ocr });
      const known = form.values.trackingNumber;
      // With another number it is another package, and its label may name nobody.
      if (carrier && known && known !== trackingNumber) setResident(null);
    },
    onName(name) {
      searchFor(name);
      // Whoever else is chosen got the package before this one.
      setResident((chosen) => (chosen && isSame(chosen.name, name) ? chosen : null));
    },
  });

  return {
    form,
    resident,
    setResident,
    residents: list,
    searchText,
    setSearchText,
    setSearch,
    isReading,
    takePhoto(photo: Picture) {
      form.setFieldValue('image', photo);
      read(photo.uri);
    },
    /** Another one is about to be taken; what is known of the package stays. */
    retakePhoto() {
      stop();
      form.setFieldValue('image', null);
    },
    /** Another package comes: whoever got the last one is no longer chosen. */
    removePhoto() {
      stop();
      form.setValues(NO_LABEL);
      searchFor('');
      setResident(null);
    },
  };
}
