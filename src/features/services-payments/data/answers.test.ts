import { calculateTotalPrice } from '@/core/utils/price';
import { questions } from '../../../../sandbox/data/services-payments';
import type { ServiceRecord } from '../records';
import {
  answeredWith,
  mapPropsToValues,
  pressAnswer,
  withNewestPrices,
  writeAnswer,
} from './answers';
import { createServiceRequest } from './serviceRequest';

const [size, extras] = questions();
const service = { id: 1, name: 'Housekeeping', questions: questions() } as ServiceRecord;

/** The values after a tap on each of these answers. */
const after = (taps: string[]) =>
  taps.reduce((values, title) => {
    const question = [size, extras].find(({ answers }) =>
      answers.some((one) => one.title === title),
    );
    const answer = question?.answers.find((one) => one.title === title);
    if (!question || !answer) throw new Error(`Nobody answers "${title}".`);
    const { customId } = question;
    return { ...values, [customId]: pressAnswer(question, values[customId], answer) };
  }, mapPropsToValues(service));

const FIRST_TIME = 'This is my first time with you';

test.each<[string[], number | string]>([
  [['Studio', 'One bedroom'], 110],
  [['Studio', 'Studio'], 0],
  // Of a price with cents only the dollars count.
  [['Two bedrooms', 'Windows', 'Oven and fridge'], 205],
  [['Studio', 'Windows', FIRST_TIME], '94.50'],
  [['Studio', 'Windows', FIRST_TIME, 'Windows', FIRST_TIME], 80],
  [['Windows', 'Larger, or on two floors'], 'On request'],
])('after %j a service costs %s', (taps, price) => {
  expect(calculateTotalPrice(after(taps))).toBe(price);
  expect(withNewestPrices(service, after(taps))).toEqual(after(taps));
});

test('what was chosen some days ago costs what it costs now', () => {
  const dearer = { ...service, questions: questions() };
  dearer.questions[0].answers[0].pricingValue = '95';
  expect(calculateTotalPrice(withNewestPrices(dearer, after(['Studio'])))).toBe(95);
});

test('sends answers, a price in words, and the pictures beside them', () => {
  const values = after(['Larger, or on two floors']);
  const pictures = ['a', 'b'].map((uri) => ({ uri, path: uri, name: `${uri}.jpg`, size: 1 }));
  const images = questions().find(({ customId }) => customId === 'images');
  if (!images) throw new Error('Nobody asks for pictures.');
  values.images = writeAnswer(images, values.images, images.answers[0], pictures);

  const form = createServiceRequest(service, values) as unknown as Iterable<[string, unknown]>;
  const { questions: texts, ...fields } = Object.fromEntries(form);
  expect(fields).toMatchObject({ name: 'Housekeeping', customPrice: 'On request', price: '0' });
  expect([fields.image1, fields.image2].map((file) => (file as File).name)).toEqual([
    'a.jpg',
    'b.jpg',
  ]);
  expect(JSON.parse(String(texts))).toContainEqual({
    question: size.title,
    answers: ['Larger, or on two floors'],
  });
  expect(texts).not.toContain(images.title);
});

test.each([
  ['single', undefined, 0],
  ['multiple', 'Studio', 80],
])(
  'keeps a %s question apart: what is written isn’t the answer of the button beside it',
  (selectType, button, price) => {
    const [studio, note] = [
      size.answers[0],
      { ...size.answers[0], customId: 'note', type: 'input' },
    ];
    const question = { ...size, selectType };
    const chosen = pressAnswer(question, after([])[size.customId], studio);
    expect(answeredWith(chosen, note)).toBeUndefined();
    const written = writeAnswer(question, chosen, note, 'A loft');
    expect([studio, note].map((answer) => answeredWith(written, answer))).toEqual([
      button,
      'A loft',
    ]);
    expect(calculateTotalPrice({ [size.customId]: written })).toBe(price);
  },
);
