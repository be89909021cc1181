import { getDocumentAsync } from 'expo-document-picker';
import { keptFiles } from './keptFiles';

const TYPES = [
  'application/pdf',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'image/*',
];

/** PDF and Word documents, and pictures as they are. Empty when the person cancelled. */
export async function pickDocuments() {
  const { assets } = await getDocumentAsync({ type: TYPES, multiple: true, base64: false });
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, mimeType }) => ({
      uri: await keptFiles.keep(uri),
      name,
      type: mimeType,
    })),
  );
}
