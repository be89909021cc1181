/*
 * Holds the shapes for the home page, the building, its perks and essentials, transit and surveys.
 * The home page borrows the shapes of amenities and services from their own modules, so a field
 * added there shows up in its widgets too.
 */
import { BUILDING_SWITCHES } from '../../src/core/building/records.ts';
import type { Promised, Shape } from './promised.ts';
import { AMENITY } from './reservations-events.ts';
import { SERVICE } from './services-payments.ts';

const ESSENTIAL = 'name type value icon';
const PERK = 'id buildingId category name tag description image logo link url';
/**
 * The suffix is added to each name, so "amenities" is promised as "amenitiesEnabled". The plain
 * name remains free for the widget's own records.
 */
const SWITCHES = [
  'upcomingEvents',
  'announcements',
  'transport',
  'shortcuts',
  'buildingEssentials',
  'neighborhoodPerks',
  'amenities',
  'services',
  'buildingImage',
  'buildingImageFade',
].map((name) => `${name}Enabled`);

/** The items of a widget come by their ids, each in its place. */
const items = (data: Shape): Shape => ['', { '*': ['position', { data }] }];

/**
 * Widgets are keyed by record id, not listed. For amenities { 7: { position: 2, data: {…} } } the
 * key 7 has no shape of its own, falls to the "*" one, keeps its position, and has its data cut
 * like any amenity.
 */
const HOMEPAGE: Shape = [
  SWITCHES.join(' '),
  {
    positions: 'widget',
    shortcuts: ['', { '*': 'type position' }],
    announcements: ['', { '*': 'id groupId title message createdAt' }],
    amenities: items(AMENITY),
    buildingEssentials: items(ESSENTIAL),
    neighborhoodPerks: items(PERK),
    services: items(SERVICE),
  },
];

const SURVEY: Shape = [
  'id type subtype question answersOptions startTriggerType maintenanceId reservationId',
  { questions: 'title answerOptions' },
];

/**
 * The building's switches come from the app's own list, so a switch added there is promised here
 * without an edit.
 */
export const homeBuilding: Promised = {
  'GET /building/:id':
    'id name address image link logo timezone code emergencyPhone textConcierge ' +
    `salesforcePropertyId ${BUILDING_SWITCHES.join(' ')}`,
  'GET /homepage': HOMEPAGE,
  'GET /building-essential/:id': `${ESSENTIAL} position`,
  'GET /notification/:skip/All': 'id title description createdAt image file',
  'GET /neighbourhood': PERK,
  'GET /neighbourhood/building/:id': PERK,
  'GET /tv-app/buildingId/:id/transit': [
    '',
    { boards: ['', { place: 'id name', departures: ['time', { transport: 'name longName' }] }] },
  ],
  'GET /survey': SURVEY,
  'GET /survey/:id': SURVEY,
  'POST /survey/:id/answer': '',
};
