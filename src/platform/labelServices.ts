import { settings } from './settings';

const text = (name: string) => {
  const value = settings[name];
  return typeof value === 'string' ? value : '';
};

/**
 * Where the labels of packages are read: by two of Google's services, for which the build has a key,
 * or on a developer's machine by the sandbox, whose address is the setting LABELS_URL. Without both,
 * nobody reads them.
 */
export function getLabelServices() {
  const standIn = text('LABELS_URL');
  const key = text('GOOGLE_API_KEY');
  if (!standIn && !key) return null;
  return {
    key,
    vision: standIn || 'https://vision.googleapis.com',
    language: standIn || 'https://language.googleapis.com',
  };
}

/** Where a browser finds codes to try the scanner with; empty outside of the sandbox. */
export const getDemoCodesUrl = () => text('LABELS_URL') && `${text('LABELS_URL')}/codes`;
