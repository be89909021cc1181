import { useRef } from 'react';
import { failureText } from '@/core/requests/failures';
import { appendFile } from '@/core/utils/formPart';
import { keptFiles } from '@/platform/keptFiles';
import { uploadTaskChecklistFile } from '../api';
import type { PickedFile } from './answers';

/** Uploads a file and resolves with its stored name. After a failure of another one it isn't sent again. */
export function useFileUpload() {
  const stored = useRef(new Map<string, string>());
  return async ({ uri, name, type, height }: PickedFile) => {
    const known = stored.current.get(uri);
    if (known) return known;
    try {
      const form = new FormData();
      const kept = await keptFiles.find(uri);
      if (kept) form.append('file', kept, name);
      else {
        const kind = height ? 'image/jpeg' : type || 'application/octet-stream';
        appendFile(form, 'file', { uri, name, type: kind });
      }
      const { data } = await uploadTaskChecklistFile(form);
      stored.current.set(uri, data.filename);
      return data.filename;
    } catch (failure) {
      throw new Error(`${name}: ${failureText(failure)}`, { cause: failure });
    }
  };
}
