/*
 * Supplies the sample content of a building's home page, along with surveys and public transport
 * departures. `homePages` draws it together: it calls `essentials`, `perks` and `services`, adds
 * amenities and posts from neighbouring modules, and numbers the items of its widgets by their
 * order. `announcements` and `surveys` stand apart from it, and their records carry a `buildingId`
 * by which they can be told apart. Dates and departure times are counted from the moment of the
 * call, so the content doesn't age.
 */
import type {
  BuildingEssentialItem,
  HomePageRecord,
  PerkRecord,
  SurveyRecord,
} from '../../src/features/home-building/records.ts';
import { inDays } from '../clock.ts';
import { announcedPosts } from './community-fitness.ts';
import { amenities } from './reservations-events-reservations.ts';

/**
 * Ordered from newest to oldest, with ids falling from 4 to 1 as the days go back from 0 to -30. A
 * new announcement for today belongs at the top with the next higher id. The list mixes buildings:
 * the last entry is for building 2.
 */
export const announcements = () => [
  {
    id: 4,
    buildingId: 1,
    title: 'The roof terrace opens on Friday',
    description:
      'New planters, new lights, and the grill is back. Join us from 5 pm for the first evening of the season.',
    createdAt: inDays(0),
    image: 'terrace.jpg',
    file: '/tolvary-building/terms-of-service.pdf',
  },
  {
    id: 3,
    buildingId: 1,
    title: 'Your parcel is at the front desk',
    description:
      'We keep it for seven days. Tracking number: 1Z 999 AA1 01 2345 6784. Bring your key card.',
    createdAt: inDays(-2),
    image: 'notification_image.png',
    file: '',
  },
  {
    id: 2,
    buildingId: 1,
    title: 'Water off on Tuesday morning',
    description:
      'We replace a valve between 9 and 11 am. Questions? Call 312-555-0142 or write to desk@larkspur.example.',
    createdAt: inDays(-6),
    image: 'notification_image.png',
    file: '',
  },
  {
    id: 1,
    buildingId: 2,
    title: 'Welcome to Quiet Mews',
    description: 'Bins are collected on Thursdays.',
    createdAt: inDays(-30),
    image: 'notification_image.png',
    file: '',
  },
];

/**
 * Adds the building to the record. Questions come in two shapes, and a reader has to handle both:
 * a `questions` list with `answerOptions` in each entry, or one `question` on the survey itself
 * with `answersOptions`, spelled differently. Surveys 3 and 5 use the second shape.
 */
type DemoSurvey = SurveyRecord & { buildingId: number };

/** One of every kind. */
export const surveys = (): DemoSurvey[] => [
  {
    id: 1,
    buildingId: 1,
    type: 'Rating',
    subtype: 'stars',
    questions: [{ title: 'How do you like the new roof terrace?', answerOptions: [] }],
  },
  {
    id: 2,
    buildingId: 1,
    type: 'Single choice',
    questions: [
      {
        title: 'When would you use a shared workshop?',
        answerOptions: ['On weekdays', 'At the weekend', 'Not at all'],
      },
    ],
  },
  {
    id: 3,
    buildingId: 1,
    type: 'Multiple choice',
    // The other shape: a single question stands in the survey itself.
    question: 'What should the next building event be?',
    answersOptions: ['Movie night', 'Wine tasting', 'Yoga on the roof', 'A flea market', 'A run'],
  },
  {
    id: 4,
    buildingId: 1,
    type: 'Rating',
    subtype: 'smiley',
    questions: [
      { title: 'How quickly was your repair done?', answerOptions: [] },
      { title: 'How friendly was the technician?', answerOptions: [] },
      { title: 'How clean was your home afterwards?', answerOptions: [] },
    ],
    startTriggerType: 'workOrder',
    maintenanceId: 1,
  },
  {
    id: 5,
    buildingId: 1,
    type: 'Rating',
    subtype: 'thumbs',
    question: 'Was the screening room ready for you?',
    startTriggerType: 'reservation',
    reservationId: 1,
  },
];

/**
 * The position comes from the place in the array, so 'Pay Rent' gets 1 and 'Services FAQ' gets 9,
 * and moving an entry renumbers those around it. How `value` has to be read depends on `type`: an
 * address or path for a link, a bare file name for a pdf or image, a phone number for 'number' and
 * 'text'.
 */
export const essentials = (): (BuildingEssentialItem & { position: number })[] =>
  [
    { name: 'Pay Rent', type: 'link', value: '/sandbox/pages/services/rent', icon: 'link' },
    { name: 'House rules', type: 'pdf', value: 'terms-of-service.pdf', icon: 'file' },
    { name: 'Our building', type: 'image', value: 'larkspur-house.jpg', icon: 'file' },
    {
      name: 'City recycling guide',
      type: 'link',
      value: 'https://example.com/?outside',
      icon: 'link',
    },
    {
      name: 'Write to the front desk',
      type: 'email',
      value: 'desk@larkspur.example',
      icon: 'email',
    },
    { name: 'Call the front desk', type: 'number', value: '312-555-0142', icon: 'phone' },
    { name: 'Text the concierge', type: 'text', value: '312-555-0143', icon: 'phone' },
    {
      name: 'Amenity Reservation',
      type: 'link',
      value: '/sandbox/pages/services/amenities',
      icon: 'link',
    },
    {
      name: 'Services FAQ',
      type: 'link',
      value: '/sandbox/pages/services/questions',
      icon: 'link',
    },
  ].map((item, index) => ({ ...item, position: index + 1 }));

/**
 * One picture name yields two files: 'coffee' becomes coffee.jpg and coffee-logo.png, so both must
 * exist for each name. `fields` comes last and can replace any default, which is how a perk moves
 * to another building.
 */
const perk = (
  id: number,
  category: string,
  name: string,
  picture: string,
  fields: Partial<PerkRecord>,
): PerkRecord => ({
  id,
  buildingId: 1,
  category,
  name,
  tag: '10% off',
  description: 'Show this page when you pay.',
  image: `${picture}.jpg`,
  logo: `${picture}-logo.png`,
  ...fields,
});

/**
 * `link` holds a code to show, while `url` holds the address of a site, with or without its
 * scheme. Perk 4 has neither and keeps the default tag. Perk 6 belongs to building 3, so the
 * filter in `homePages` drops it and leaves five for building 1.
 */
export const perks = () => [
  perk(1, 'Breakfast and Coffee', 'Third Rail Coffee', 'coffee', {
    tag: 'Free refill',
    description: 'Any coffee is refilled once, all day. Beans to take home: call 312-555-0177.',
    link: 'LARKSPUR-REFILL',
  }),
  perk(2, 'Restaurants and Bars', 'Osteria on the Corner of Fulton and Green', 'bistro', {
    tag: '15% off dinner',
    description: 'Sunday to Thursday, for up to six people. Write to table@osteria.example.',
    link: 'Neighbor15',
    url: 'https://osteria.example',
  }),
  perk(3, 'Transportation Services', 'Spoke & Chain', 'bikes', {
    tag: 'First ride free',
    description: 'City bikes by the hour, two blocks away.',
    url: 'example.com',
  }),
  perk(4, 'Beauty & Spa', 'Still Waters Spa', 'massage', { description: 'Ask at the counter.' }),
  perk(5, 'Pet Services', 'Happy Tails', 'dog', { link: 'WOOF', tag: 'A free wash' }),
  perk(6, 'Restaurants and Bars', 'The Night Owl', 'bistro', { buildingId: 3, link: 'OWL' }),
];

/**
 * `order` repeats the id, so giving a service another id also moves it in the list. Without a
 * `link` the key is still there, holding undefined.
 */
const service = (id: number, name: string, icon: string, image: string, link?: string) => ({
  id,
  name,
  icon,
  image,
  link,
  category: 1,
  active: true,
  order: id,
});

/**
 * The `{token}` in the wellness link stands in plain quotes and leaves this function as literal
 * text. Whoever opens the link has to put the session in its place.
 */
export const services = () => [
  service(1, 'Housekeeping', 'housekeeping', 'cleaning.jpg'),
  service(2, 'Dog walking', 'dogWalking', 'dog.jpg'),
  service(3, 'Massage at home', 'massage', 'massage.jpg'),
  // Its page greets the resident, whom it knows by the session.
  service(
    4,
    'Wellness club',
    'nutrition',
    'yoga.jpg',
    '/sandbox/pages/services/wellness?session={token}',
  ),
  service(5, 'Furniture assembly and picture hanging', 'furnitureAssembly', 'suite.jpg'),
];

/** A widget's items come by their ids, each with its place. */
const placed = <Data extends object>(records: Data[]) =>
  Object.fromEntries(records.map((data, index) => [index + 1, { position: index + 1, data }]));

/**
 * The order here is the order on the page: 'payRent' gets position 1 and 'visitors' 8. Each name
 * also serves as the key of its record in `homePages`, so a name listed twice would collapse into
 * one shortcut with the later position.
 */
const SHORTCUTS = [
  'payRent',
  'maintenanceRequests',
  'bookings',
  'packages',
  'unlockDoor',
  'callUs',
  'emailUs',
  'visitors',
];

/** By building. Larkspur House has every widget. */
export const homePages = (): Record<number, HomePageRecord> => ({
  1: {
    positions: [
      { widget: 'shortcuts' },
      { widget: 'upcomingEvents' },
      { widget: 'announcements' },
      { widget: 'transport' },
      { widget: 'amenities' },
      { widget: 'services' },
      { widget: 'buildingEssentials' },
      { widget: 'neighborhoodPerks' },
      { widget: 'buildingImage' },
    ],
    buildingImageEnabled: true,
    buildingImageFadeEnabled: false,
    shortcutsEnabled: true,
    shortcuts: Object.fromEntries(
      SHORTCUTS.map((type, index) => [type, { type, position: index + 1 }]),
    ),
    upcomingEventsEnabled: true,
    announcementsEnabled: true,
    announcements: Object.fromEntries(announcedPosts().map((post) => [post.id, post])),
    transportEnabled: true,
    amenitiesEnabled: true,
    amenities: placed(amenities().filter(({ hidden }) => !hidden)),
    servicesEnabled: true,
    services: placed(services()),
    buildingEssentialsEnabled: true,
    buildingEssentials: placed(essentials()),
    neighborhoodPerksEnabled: true,
    neighborhoodPerks: placed(perks().filter(({ buildingId }) => buildingId === 1)),
  },
});

/**
 * Each entry of `lines` is a pair, the short name of the line first and its destination second.
 * `departures` unpacks them by that order.
 */
const STOPS = [
  {
    id: 'morgan',
    name: 'Morgan station',
    lines: [
      ['G', 'Harlem/Lake'],
      ['P', 'Loop'],
    ],
  },
  {
    id: 'fulton',
    name: 'Fulton Market and Sangamon Street',
    lines: [
      ['65', 'Navy Pier'],
      ['8', 'Halsted & Waveland'],
    ],
  },
];

/** A departure every few minutes, whenever somebody asks. */
export const departures = (now = Date.now()) => ({
  boards: STOPS.map(({ id, name, lines }, stop) => ({
    place: { id, name },
    departures: [2, 7, 11, 18].map((minutes, index) => {
      // The remainder lets the four departures take turns among the lines of a stop. At Morgan
      // station, G leaves after 2 and 11 minutes and P after 7 and 18. A stop needs at least one
      // line, or there would be no pair to unpack.
      const [line, longName] = lines[index % lines.length];
      // The index of the stop is added as minutes, which keeps the boards from showing the same
      // times: the first stop has 2, 7, 11 and 18, the second 3, 8, 12 and 19.
      return {
        time: new Date(now + (minutes + stop) * 60_000).toISOString(),
        transport: { name: line, longName },
      };
    }),
  })),
});
