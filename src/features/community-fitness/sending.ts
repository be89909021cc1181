import { createFormData } from '@/core/utils/formData';
import { whenLost } from '@/core/requests/failures';
import type { FormPhoto } from '@/components/forms/PhotoRow';

/** A form with "image1", "image2" and so on: new pictures as files, stored ones by their names. */
export const formWithImages = (fields: object, images: FormPhoto[]) =>
  createFormData({
    ...fields,
    ...Object.fromEntries(images.map((image, index) => [`image${index + 1}`, image])),
  });

/** Sent again after a lost answer, it could stand there twice. */
export const tellIfLost = (what: 'post' | 'comment') =>
  whenLost(`We don't know whether your ${what} has arrived. Please look before you send it again.`);
