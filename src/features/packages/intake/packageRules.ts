import { matches, required } from '@/core/forms/rules';
import type { Rule, Schema } from '@/core/forms/schema';
import type { Picture } from '@/platform/photos';

/** The rules of single fields, of which each form takes what it has. */
export const addPackageValidation = {
  comment: [matches(/^[^]{0,255}$/, 'Max length of comment is 255 characters')],
  carrier: [required('Choose one from above')],
  trackingNumber: [matches(/^[A-Za-z0-9]+$/, 'Tracking number is not valid')],
  singleImage: [((image) => !image && 'Picture is required') satisfies Rule<Picture | null>],
};

export type PackageValues = {
  comment: string;
  perishable: boolean;
  carrier: string;
  trackingNumber: string;
  location: string;
  /** A new photo's address, the stored name of the one that is there, or nothing. */
  image: string;
};

/** Something must tell the package apart: its number, or a photo where the building takes that. */
export const getValidationSchema = (isNumberRequired?: boolean): Schema<PackageValues> => ({
  comment: addPackageValidation.comment,
  carrier: addPackageValidation.carrier,
  trackingNumber: [
    ...(isNumberRequired ? [required('Tracking number is required')] : []),
    ...addPackageValidation.trackingNumber,
  ],
  image: [
    (image, { trackingNumber }) =>
      !image && !trackingNumber && 'Scanned barcode or a picture is required',
  ],
});

/** The resident is chosen from a list; without one the form can't be sent at all. */
export const quickScanValidationSchema = { image: addPackageValidation.singleImage };
