import { BUILDING_SWITCHES } from '../../src/core/building/records.ts';

/** The server's building record, as far as the sandbox fills it. */
export type DemoBuilding = { id: number; name: string; [field: string]: unknown };

/** One whose maintenance runs in a property-management system. */
const managed = (
  id: number,
  name: string,
  fields: Record<string, string | boolean>,
): DemoBuilding => ({
  id,
  name,
  emergencyPhone: `312555015${id}`,
  notificationsAvailable: true,
  maintenanceRequestAvailable: true,
  maintenanceTimeframeAvailable: true,
  // Leads the staff to its work orders, whichever system it is.
  twoWayMaintenanceRealPageAvailable: true,
  ...fields,
});

/** What is off is told, too. */
const OFF = Object.fromEntries(BUILDING_SWITCHES.map((name) => [name, false]));

export const buildings = () => places().map((one): DemoBuilding => ({ ...OFF, ...one }));

const places = (): DemoBuilding[] => [
  {
    id: 1,
    name: 'Larkspur House',
    address: '1200 West Fulton Market, Chicago, IL 60607',
    city: 'Chicago',
    state: 'IL',
    postalCode: '60607',
    timezone: 'America/Chicago',
    image: 'larkspur-house.jpg',
    logo: 'larkspur-house.jpg',
    link: 'https://larkspur.example',
    phone: '3125550140',
    email: 'desk@larkspur.example',
    emergencyPhone: '3125550142',
    textConcierge: '3125550143',
    rentAvailable: true,
    ...Object.fromEntries(BUILDING_SWITCHES.map((name) => [name, true])),
  },
  {
    id: 2,
    name: 'Quiet Mews',
    address: '8 Orchard Lane, Portland, OR 97205',
    city: 'Portland',
    state: 'OR',
    postalCode: '97205',
    timezone: 'America/Los_Angeles',
    payRentLink: '/sandbox/payments/rent',
    notificationsAvailable: true,
    maintenanceRequestAvailable: true,
  },
  {
    // For everybody, without an account: the building of PLAY_BUILDING_ID=3.
    id: 3,
    name: 'Willow Yard',
    address: '41 Willow Street, Chicago, IL 60614',
    city: 'Chicago',
    state: 'IL',
    postalCode: '60614',
    timezone: 'America/Chicago',
    link: 'https://willow-yard.example',
    code: 7529,
    communityCalendar: true,
    perksAvailable: true,
    buildingEssentialsAvailable: true,
  },
  {
    id: 4,
    name: 'Juniper Green',
    address: '77 Juniper Way, Denver, CO 80206',
    city: 'Denver',
    state: 'CO',
    postalCode: '80206',
    timezone: 'America/Denver',
    // A homeowners' association, where a phone number has to be verified.
    isHoa: true,
    verifyPhoneNumber: true,
    rentAvailable: true,
    notificationsAvailable: true,
    groupsAvailable: true,
    marketplaceAvailable: true,
  },
  managed(5, 'Aster Court', {
    address: '300 Commerce Street, Dallas, TX 75202',
    timezone: 'America/Chicago',
    realPagePropertyId: 'aster',
  }),
  managed(6, 'Birch Landing', {
    address: '19 River Road, Albany, NY 12207',
    timezone: 'America/New_York',
    entrataPropertyId: 'tower',
  }),
  managed(7, 'Cedar Row', {
    address: '640 Cedar Avenue, Denver, CO 80203',
    timezone: 'America/Denver',
    yardiPropertyId: 'cedar-north',
    yardiManagementId: 'cedar',
    keylessAccessAvailable: true,
    brivoAvailable: true,
    dormakabaAvailable: true,
    remoteLockAvailable: true,
    twoNAvailable: true,
  }),
  managed(8, 'Dogwood Terrace', {
    address: '88 Harbor Street, Seattle, WA 98101',
    timezone: 'America/Los_Angeles',
    salesforcePropertyId: 'dogwood',
  }),
  managed(9, 'Elm Square', {
    address: '5 Elm Square, Atlanta, GA 30303',
    timezone: 'America/New_York',
    resmanPropertyId: 'elm',
    resmanAccountId: '77',
    resmanManagementId: 'square',
  }),
];
