import { Platform } from 'react-native';
import type { Picture } from '@/platform/photos';
import { appendFile } from './formPart';

export const isImage = (value: unknown): value is Picture => {
  const { size, path, uri, name } = (value ?? {}) as Partial<Picture>;
  return typeof size === 'number' && [path, uri, name].every((text) => typeof text === 'string');
};

const appendPicture = (
  form: FormData,
  field: string,
  { uri, name }: Pick<Picture, 'uri' | 'name'>,
) => appendFile(form, field, { uri, name, type: 'image/jpeg' });

/**
 * One field or picture. What is undefined was never filled in and is left out; null is sent as
 * "null", by which the server clears a field.
 */
function append(form: FormData, field: string, value: unknown) {
  if (value === undefined) return;
  if (isImage(value)) appendPicture(form, field, value);
  else if (value instanceof Date) form.append(field, value.toISOString());
  else if (value !== null && typeof value === 'object') form.append(field, JSON.stringify(value));
  else form.append(field, String(value));
}

/** A photo given by its address alone. */
function appendAddress(form: FormData, field: string, address: string) {
  const isInMemory = /^(blob|data):/.test(address);
  const uri = Platform.OS === 'ios' ? address.replace(/^file:\/\//, '') : address;
  const name = (!isInMemory && uri.split('/').pop()) || 'photo.jpg';
  const extension = /\.(\w+)$/.exec(name)?.[1].toLowerCase() ?? 'jpeg';
  appendFile(form, field, { uri, name, type: `image/${isInMemory ? 'jpeg' : extension}` });
}

/** A name that the server stored, or no name at all, is no file of this device. */
export const isLocalAddress = (text: string) => /^(\/|(file|content|ph|blob|data):)/i.test(text);

/** Lists are sent as JSON text, except for the pictures under "photos". */
export function createFormData(record: object): FormData {
  const form = new FormData();
  for (const [field, value] of Object.entries(record)) {
    if (field === 'photos' && Array.isArray(value)) {
      value.forEach((photo) =>
        typeof photo?.uri === 'string'
          ? appendPicture(form, field, photo)
          : append(form, field, photo),
      );
    } else if (field === 'image' && typeof value === 'string' && isLocalAddress(value)) {
      appendAddress(form, field, value);
    } else {
      append(form, field, value);
    }
  }
  return form;
}

/** Every element of a list is a field of its own; an empty list is one empty field. */
export function createFormDataAndroidSpecial(record: object): FormData {
  const form = new FormData();
  for (const [field, value] of Object.entries(record)) {
    const values = Array.isArray(value) && value.length === 0 ? [''] : [value].flat();
    values.forEach((single) => append(form, field, single));
  }
  return form;
}

/** The same, with the pictures of a list behind its other elements. */
export const createFormDataWithImageArrays = (record: object): FormData =>
  createFormDataAndroidSpecial(
    Object.fromEntries(
      Object.entries(record).map(([field, value]) => {
        const values = [value].flat();
        return [field, [...values.filter((one) => !isImage(one)), ...values.filter(isImage)]];
      }),
    ),
  );

export function createFormDataFromArray({ images }: { images: Pick<Picture, 'uri' | 'name'>[] }) {
  const form = new FormData();
  images.forEach(({ uri, name }, index) =>
    appendPicture(form, 'image', { uri, name: `${index}_${name}` }),
  );
  return form;
}
