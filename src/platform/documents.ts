import { getDocumentAsync } from 'expo-document-picker';

const TYPES = [
  'application/pdf',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'image/*',
];

/** PDF and Word documents, and pictures as they are. Empty when the person cancelled. */
export async function pickDocuments() {
  const { assets } = await getDocumentAsync({ type: TYPES, multiple: true });
  return (assets ?? []).map(({ uri, name, mimeType }) => ({ uri, name, type: mimeType }));
}
