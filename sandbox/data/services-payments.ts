/*
 * Holds the service catalogue of the demo: categories, bookable services, the questions asked
 * before booking, prepaid packs, promo codes and appointments. `bookingTypes` joins the services
 * of the home page with `details` by id, and questions, packs and categories refer to each other
 * by such ids as well. `question` and `answer` supply defaults, so the lists state just what
 * differs.
 */
import type {
  AppointmentRecord,
  BookingTypeRecord,
  ServiceAnswer,
  ServiceQuestion,
  ShopItem,
} from '../../src/features/services-payments/records.ts';
import { at } from '../clock.ts';
import { services } from './home-building.ts';

/**
 * Deliberately not sorted by `order`: 3 comes before 1 and 2, so whoever shows the list has to
 * sort it.
 */
export const categories = () => [
  { id: 3, name: 'For your pets', order: 3 },
  { id: 1, name: 'Around the home', order: 1 },
  { id: 2, name: 'Body and mind', order: 2 },
  // Nothing is on offer here at the moment.
  { id: 4, name: 'Moving', order: 4 },
];

/** What the catalogue knows beyond the home page. */
const details: Record<number, Partial<BookingTypeRecord>> = {
  1: {
    category: 1,
    type: 'Housekeeping',
    color: ' #89A7BD ',
    description:
      'A clean home twice a month, once a week, or just before your parents visit. We bring everything we need.',
  },
  2: {
    category: 3,
    type: 'Dog walking',
    color: '#9086FF',
    description: 'Half an hour around the block, or an hour to the river.',
  },
  3: {
    category: 2,
    type: 'Massage',
    description: 'A therapist comes to your apartment and brings the table.',
    fixedPrice: 95,
  },
  4: { category: 2, type: 'Wellness' },
  5: { category: 1, type: 'Handyman' },
};

/**
 * `details` is spread last and wins over the home page where both set a field. A service without
 * an entry there stays as it is, since spreading undefined adds nothing. The colour of service 1
 * has spaces around it and is passed on like that. Service 6 exists here alone and is inactive.
 */
export const bookingTypes = (): BookingTypeRecord[] => [
  ...services().map((service) => ({ ...service, ...details[service.id] })),
  { id: 6, name: 'Swim lessons', category: 2, order: 6, active: false },
];

/**
 * An empty `pricing` leaves both price fields undefined, as for text input or a time picker. A
 * value may be a number, a numeric string such as '110', or words such as 'On request', so it
 * can't be added up unchecked. `order` equals the id: the answers 23, 21, 22 of question 2 are
 * listed out of sequence but sort to 21, 22, 23.
 */
const answer = (
  id: number,
  title: string,
  pricing: [type: string, value: number | string] | [] = [],
  fields: Partial<ServiceAnswer> = {},
): ServiceAnswer => ({
  id,
  customId: `answer${id}`,
  type: 'button',
  title,
  order: id,
  pricingType: pricing[0],
  pricingValue: pricing[1],
  ...fields,
});

/**
 * `service` is the id of a booking type and gets wrapped in an object for `bookingTypeId`. Answer
 * ids start with the id of their question, 11 to 14 for question 1, which keeps them unique over
 * all questions. Question 5 replaces the generated `customId` with 'images'.
 */
const question = (
  id: number,
  service: number,
  title: string,
  answers: ServiceAnswer[],
  fields: Partial<ServiceQuestion> = {},
): ServiceQuestion => ({
  id,
  customId: `question${id}`,
  title,
  selectType: 'single',
  isRequired: true,
  order: id,
  answers,
  bookingTypeId: { id: service },
  ...fields,
});

/** Every kind of answer and price. */
export const questions = () => [
  question(1, 1, 'How large is your home?', [
    answer(11, 'Studio', ['add', 80]),
    answer(12, 'One bedroom', ['add', '110']),
    answer(13, 'Two bedrooms', ['set', 150.5]),
    answer(14, 'Larger, or on two floors', ['add', 'On request']),
  ]),
  question(
    2,
    1,
    'What else may we do?',
    [
      answer(23, 'This is my first time with you', ['discount', 10]),
      answer(21, 'Windows', ['add', 25]),
      answer(22, 'Oven and fridge', ['add', 30]),
    ],
    { selectType: 'multiple', isRequired: false },
  ),
  question(3, 1, 'When may we come?', [
    answer(31, '', [], { type: 'time picker' }),
    answer(32, 'As soon as possible', ['add', 15]),
  ]),
  question(
    4,
    1,
    'Is there anything we should know?',
    [answer(41, '', [], { type: 'input', placeholder: 'Pets, allergies, the door code …' })],
    { isRequired: false },
  ),
  question(5, 1, 'How does it look now?', [answer(51, '', [], { type: 'image' })], {
    customId: 'images',
    isRequired: false,
    imageLimit: 2,
    modal: 'With one or two photos we know how long it will take. Nobody else sees them.',
  }),
  question(6, 2, 'How long shall we walk?', [
    answer(61, 'Half an hour', ['add', 18]),
    answer(62, 'An hour', ['add', 30]),
  ]),
  question(7, 3, 'When would you like it?', [answer(71, '', [], { type: 'time picker' })]),
  question(8, 5, 'What is to be done?', [
    answer(81, '', [], { type: 'input', placeholder: 'Two shelves, one very large mirror' }),
  ]),
];

/**
 * `cost` is for the whole pack: three massages at 255 are 85 each, against the fixed price of 95
 * for booking type 3 above.
 */
export const shop = (): ShopItem[] => [
  {
    id: 1,
    name: 'Massages at home',
    description:
      'Valid for a year, for everybody in your household. Questions? Write to spa@larkspur.example or call 312-555-0190.',
    bookingType: 3,
    sku: [
      { id: 101, name: 'Three massages', quantity: 3, duration: 60, cost: 255 },
      { id: 102, name: 'Ten massages', quantity: 10, duration: 60, cost: 799.5 },
    ],
  },
  {
    id: 2,
    name: 'Foot massages',
    description: 'Half an hour that feels like a holiday.',
    bookingType: 3,
    sku: [{ id: 201, name: 'Five foot massages', quantity: 5, duration: 30, cost: 200 }],
  },
];

/** What a promo code takes off, in percent. */
export const promoCodes: Record<string, number> = { WELCOME: 20, 'SPA/10': 10 };

/**
 * Two lie ahead and two in the past, at 12 and 40 days back. Being a function, it works the dates
 * out anew on each call.
 */
export const appointments = (): AppointmentRecord[] => [
  {
    id: 1,
    name: 'Massage',
    date: Date.parse(at('18:00', 2)),
    duration: 60,
    trainerId: { firstName: 'Priya', lastName: 'Raman', avatar: 'priya.png' },
  },
  { id: 2, name: 'Housekeeping', date: Date.parse(at('9:30', 6)), duration: 120 },
  {
    id: 3,
    name: 'Massage',
    date: Date.parse(at('18:00', -12)),
    duration: 60,
    trainerId: { firstName: 'Priya', lastName: 'Raman', avatar: 'priya.png' },
  },
  { id: 4, name: 'Housekeeping', date: Date.parse(at('9:30', -40)), duration: 120 },
];
