import { HttpClient } from '@/core/api/HttpClient';
import { getLabelServices } from '@/platform/labelServices';
import { toBase64 } from '@/platform/toBase64';
import { getRealResident } from '../api';

/** Knows nothing of the session: its token is no business of Google's. */
const client = new HttpClient();

/** Otherwise staff type what stands on the label. */
export const canReadLabels = () => getLabelServices() !== null;

const services = () => {
  const found = getLabelServices();
  if (!found) throw new Error('This build has no key for reading labels.');
  return found;
};

type Reading = { responses: { fullTextAnnotation?: { text: string } }[] };

/** The text in a picture (Base64), or nothing. */
export async function analyzeImageWithGoogleVision(content: string) {
  const { vision, key } = services();
  const requests = [{ image: { content }, features: [{ type: 'TEXT_DETECTION' }] }];
  const { data } = await client.post<Reading>(
    `${vision}/v1/images:annotate`,
    { requests },
    { params: { key } },
  );
  return data.responses[0]?.fullTextAnnotation?.text;
}

type Entities = { entities: { name: string; type: string }[] };

/** The people whom a text names, each by two words at the most. */
export async function analyzeTextWithGoogleNL(content: string) {
  const { language, key } = services();
  const { data } = await client.post<Entities>(
    `${language}/v1/documents:analyzeEntities`,
    { document: { type: 'PLAIN_TEXT', content }, encodingType: 'UTF8' },
    { params: { key } },
  );
  return data.entities
    .filter(({ type }) => type === 'PERSON')
    .map(({ name }) => name.split(' ').slice(0, 2).join(' '));
}

/** What is written on a label; a photo without a text fails. */
export async function readLabel(uri: string) {
  const text = await analyzeImageWithGoogleVision(await toBase64(uri));
  if (!text) throw new Error('There is no text on this photo.');
  return text;
}

/** Labels come with line breaks and columns. */
const formatTextForNaturalLanguageAPI = (text: string) =>
  text
    .replaceAll('\\', '')
    .replace(/\s{2,}/g, ' ')
    .trim();

/** The name on a label that a resident of the building has; a single one counts as it is. */
export async function findName(text: string, buildingId: number) {
  const names = await analyzeTextWithGoogleNL(formatTextForNaturalLanguageAPI(text));
  if (names.length < 2) return names[0];
  const { data } = await getRealResident({ buildingId, possibleNames: names });
  return data[0];
}
