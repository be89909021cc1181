import { getDocumentAsync } from 'expo-document-picker';

const TYPES = [
  'application/pdf',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'image/*',
];

/**
 * PDF and Word documents, and pictures as they are. Empty when the person cancelled. In a browser the address
 * holds the document itself, which is still there when the page was loaded anew.
 */
export async function pickDocuments() {
  const { assets } = await getDocumentAsync({ type: TYPES, multiple: true, base64: true });
  return (assets ?? []).map(({ uri, base64 = uri, name, mimeType }) => ({
    uri: base64,
    name,
    type: mimeType,
  }));
}
