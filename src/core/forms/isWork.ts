import { isLocalAddress } from '../utils/formData';

/** A phone number stands there in groups, "+1 - 555 - 123 - 4567", which aren't words. */
const isWord = (text: string) => !/^[\d+-]*$/.test(text);

/** A photo, or more than a few words, anywhere in a value. */
const isLong = (value: unknown): boolean => {
  if (typeof value === 'string')
    return isLocalAddress(value) || value.split(/\s+/).filter(isWord).length > 3;
  if (typeof value !== 'object' || value === null) return false;
  return 'uri' in value || Object.values(value).some(isLong);
};

/**
 * Whether it takes more than a moment to enter again: a photo, a sentence, or several answers. Not for
 * whoever signs in, however many words their password has.
 */
export function isWork<Values extends object>(values: Values, saved: Values) {
  const names = Object.keys(values) as (keyof Values & string)[];
  if (names.some((name) => name.toLowerCase() === 'password')) return false;
  const changed = names.filter((name) => !Object.is(values[name], saved[name]));
  return changed.length > 3 || changed.some((name) => isLong(values[name]));
}
