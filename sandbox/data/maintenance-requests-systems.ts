/*
 * Supplies sample choices for RealPage, Entrata, Yardi, Salesforce and ResMan. RealPage's lists
 * are flattened from one nested table, Entrata's are put together by small helpers, and the others
 * are written out. The Entrata configs and the Yardi phases are constants that their users share,
 * while the other configs come from functions that build a new object at each call. The requests
 * in maintenance-requests.ts repeat ids and names from here, so a renamed choice has to be changed
 * there too.
 */
import type {
  EntrataConfig,
  RealPageConfig,
  ResmanConfig,
  SalesforceConfig,
  YardiConfig,
  YardiPhase,
} from '../../src/features/maintenance-requests/records.ts';

/*
 * What the property-management systems of the demo's buildings offer to choose from. Each system
 * names and nests its choices in its own way.
 */

// RealPage: a category has problems, and a problem has issues

const REALPAGE: [id: string, name: string, problems: Record<string, string[]>][] = [
  [
    'PLUMBING',
    'Plumbing',
    {
      Faucet: ['Drips', 'No hot water', 'Loose handle'],
      Toilet: ['Keeps running', 'Clogged'],
      Pipe: ['Burst', 'Leaks'],
    },
  ],
  [
    'ELECTRICAL',
    'Electrical',
    { Outlet: ['Dead', 'Sparks'], 'Ceiling light': ['Flickers', 'Out'] },
  ],
  ['APPLIANCES', 'Appliances', { Fridge: ['Too warm', 'Noisy'], Oven: ['Does not heat'] }],
];

/**
 * Flattens the table into lists joined by ids: pcID leads to a catID, and an issue's piID to its
 * problem. Drips under Faucet gets piID PLUMBING-Faucet and psID Faucet-Drips. The psID leaves the
 * category out, so two categories with equal problem and issue names would share one. Location
 * codes follow the order of the names: Bathroom is '2', and request 982 stores that number.
 */
export const realPageConfig = (): RealPageConfig => ({
  categories: { data: REALPAGE.map(([catID, catName]) => ({ catID, catName })) },
  problems: {
    data: REALPAGE.flatMap(([pcID, , problems]) =>
      Object.keys(problems).map((name) => ({ pcID, piID: `${pcID}-${name}`, piItemName: name })),
    ),
  },
  issues: {
    data: REALPAGE.flatMap(([pcID, , problems]) =>
      Object.entries(problems).flatMap(([name, issues]) =>
        issues.map((issue) => ({
          piID: `${pcID}-${name}`,
          psID: `${name}-${issue}`,
          psDescription: issue,
        })),
      ),
    ),
  },
  locations: {
    data: ['Kitchen', 'Bathroom', 'Bedroom', 'Living room', 'Balcony'].map((name, index) => ({
      codeName: String(index + 1),
      codeDisplayName: name,
    })),
  },
  commonAreas: {
    data: [
      { CommonAreaID: '51', CommonAreaName: 'Lobby' },
      { CommonAreaID: '52', CommonAreaName: 'Gym' },
      { CommonAreaID: '53', CommonAreaName: 'Garage' },
    ],
  },
});

// Entrata: a building may hold several properties, each with its own choices

const entry = <Own extends object>(Id: string, Name: string, own: Own) => ({
  '@attributes': { Id, Name, ...own },
});

/**
 * The places are Ids that have to match those in LOCATIONS. CategoryId is a number while a
 * category's Id is a string, so 1 and '1' need converting before a strict comparison.
 */
const problem = (Id: string, Name: string, CategoryId: number, places: string[]) => ({
  ...entry(Id, Name, { CategoryId }),
  locations: { location: places.map((place) => ({ '@attributes': { Id: place } })) },
});

/**
 * The order counts: garden takes the first three, which are the Unit ones.
 */
const LOCATIONS = [
  entry('11', 'Kitchen', { Type: 'Unit' }),
  entry('12', 'Bathroom', { Type: 'Unit' }),
  entry('13', 'Bedroom', { Type: 'Unit' }),
  entry('21', 'Lobby', { Type: 'Property' }),
  entry('22', 'Courtyard', { Type: 'Property' }),
];

const PROBLEMS = [
  problem('101', 'Leaking faucet', 1, ['11', '12']),
  problem('102', 'Burst pipe', 1, ['11', '12', '21']),
  problem('103', 'Light is out', 2, ['11', '12', '13', '21', '22']),
  problem('104', 'Dead outlet', 2, ['11', '13']),
  problem('105', 'Broken bench', 3, ['22']),
];

/**
 * Garden has no categories key, and filterByCategory is false to match, though its problems still
 * carry a CategoryId. slice copies the array but not the entries, so a change to one entry would
 * show in both properties.
 */
export const entrataConfigs: Record<string, EntrataConfig> = {
  tower: {
    categories: {
      data: [entry('1', 'Water', {}), entry('2', 'Electricity', {}), entry('3', 'Furniture', {})],
    },
    problems: { data: PROBLEMS },
    locations: { data: LOCATIONS },
    filterByCategory: true,
    filterByLocation: true,
  },
  // No categories here.
  garden: {
    problems: { data: PROBLEMS.slice(0, 3) },
    locations: { data: LOCATIONS.slice(0, 3) },
    filterByCategory: false,
    filterByLocation: true,
  },
};

// Yardi

export const yardiConfig = (): YardiConfig => ({
  categories: [
    { Name: 'Plumbing', SubCategory: ['Faucet', 'Toilet', 'Pipe'] },
    { Name: 'Electrical', SubCategory: ['Outlet', 'Light'] },
    { Name: 'Pest Control', SubCategory: 'Inspection' },
    { Name: 'Other' },
  ],
  prioriries: ['Emergency', 'High', 'Medium', 'Low'],
});

/**
 * A building may appear more than once, so a lookup by buildingId has to collect the matches
 * instead of stopping at the first.
 */
export const yardiPhases: YardiPhase[] = [
  { buildingId: 7, yardiPropertyId: 'cedar-north' },
  { buildingId: 7, yardiPropertyId: 'cedar-south' },
];

// Salesforce: a category has areas, and some areas have problems

const values = (...texts: string[]) => texts.map((value) => ({ value }));

/**
 * An area without problems lacks the key instead of having an empty list. Leak stands under both
 * Kitchen and Bathroom, so a choice is known only by its whole path.
 */
export const salesforceConfig = (): SalesforceConfig => ({
  categories: [
    {
      value: 'Heating/Cooling',
      areas: [
        { value: 'Thermostat', problems: values('No display', 'Wrong temperature') },
        { value: 'Vents', problems: values('No air', 'Noisy') },
        { value: 'Other' },
      ],
    },
    {
      value: 'Plumbing',
      areas: [
        { value: 'Kitchen', problems: values('Leak', 'Clog') },
        { value: 'Bathroom', problems: values('Leak', 'Clog', 'Burst pipe') },
      ],
    },
    { value: 'Doors & Windows', areas: [{ value: 'Front door' }, { value: 'Balcony' }] },
  ],
  bestTimesToPerform: ['Morning', 'Afternoon', 'Any time'],
});

// ResMan: the units are among its locations

export const resmanConfig = (): ResmanConfig => ({
  categories: [
    { name: 'Plumbing', categoryId: 'c-1' },
    { name: 'Electrical', categoryId: 'c-2' },
    { name: 'Locks & Keys', categoryId: 'c-3' },
  ],
  locations: [
    { name: '12A', id: 'l-12a' },
    { name: '12B', id: 'l-12b' },
    { name: 'Courtyard', id: 'l-yard' },
  ],
  areas: ['Kitchen', 'Bathroom', 'Bedroom', 'Hallway'],
  priorities: ['Emergency', 'Urgent', 'Normal'],
});
