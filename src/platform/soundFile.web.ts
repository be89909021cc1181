import type { downloadSound as downloadToPhone, forgetSounds as forgetOnPhone } from './soundFile';

const kept = new Map<string, string>();

export const forgetSounds: typeof forgetOnPhone = () => {
  kept.forEach((address) => URL.revokeObjectURL(address));
  kept.clear();
};

/** A browser keeps it for as long as the page is open. */
export const downloadSound: typeof downloadToPhone = async (id, address, onProgress) => {
  const known = kept.get(id);
  if (known) return known;
  const recording = await new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('GET', address);
    request.responseType = 'blob';
    request.onprogress = ({ loaded, total }) => onProgress(total > 0 ? loaded / total : 0);
    request.onload = () =>
      request.status === 200 ? resolve(request.response) : reject(new Error('Not found'));
    request.onerror = () => reject(new Error('The connection was lost.'));
    request.send();
  });
  kept.set(id, URL.createObjectURL(recording));
  return kept.get(id) ?? address;
};
