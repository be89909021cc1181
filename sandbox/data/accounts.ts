export type DemoAccount = {
  id: number;
  role: 'Client' | 'Staff' | 'PropertyManager' | 'ShiftManager' | 'Valet' | 'Trainer';
  firstName: string;
  lastName: string;
  email: string;
  avatar: string | null;
  /** Whoever has none can't sign in, unless they choose one by "Forgot password?". */
  password: string | null;
  isDeactivated?: boolean;
  /** The saved payment card. */
  card?: { id: string; brand: string; last4: string; exp_month: number; exp_year: number };
  record: DemoRecord;
};

/** The record of the role. The server sends the ids' records in their places: see `roleRecordOf`. */
export type DemoRecord = {
  id: number;
  buildingId: number;
  /** The buildings of staff and managers who serve several. */
  buildingIds?: number[];
  /** The household's records, by their ids. */
  householdMembers?: number[];
  phone: number;
  phoneVerified: boolean;
  apartment?: string;
  [field: string]: unknown;
};

const person = (
  id: number,
  role: DemoAccount['role'],
  name: string,
  email: string,
  record: Partial<DemoRecord> = {},
): DemoAccount => {
  const [firstName, lastName] = name.split(' ');
  return {
    id,
    role,
    firstName,
    lastName,
    email,
    avatar: `${firstName.toLowerCase()}.png`,
    password: 'Welcome1',
    record: { id: id + 100, buildingId: 1, phone: 3125550100 + id, phoneVerified: true, ...record },
  };
};

/** Somebody who fills the lists: without a password, and mostly without a picture. */
const other = (id: number, name: string, apartment: string, buildingId = 1): DemoAccount => ({
  ...person(id, 'Client', name, `resident${id}@example.com`, {
    apartment,
    buildingId,
    phone: 7735550100 + id,
  }),
  avatar: null,
  password: null,
});

const OTHERS = [
  ['Amara Diallo', '201'],
  ['Ben Carter', '202'],
  ['Carmen Ruiz', '203'],
  // Two people of the same name.
  ['Daniel Kim', '208'],
  ['Daniel Kim', '1511'],
  ['Elif Yilmaz', '304'],
  ['Felix Brandt', '305'],
  ['Gloria Mensah', '309'],
  ['Hugo Lefevre', '402'],
  ['Isla Murray', '405'],
  ['Jamal Washington', '411'],
  ['Keiko Tanaka', '503'],
  ['Liam O’Connor', '506'],
  ['Marguerite Featherstonehaugh-Castellanos', '510'],
  ['Nadia Petrova', '601'],
  ['Oscar Nilsson', '604'],
  ['Paula Fernandes', '609'],
  ['Quentin Moore', '702'],
  ['Rosa Marin', '705'],
  ['Søren Kjær', '708'],
  ['Tara Singh', '803'],
  ['Uma Krishnan', '806'],
  ['Victor Osei', '810'],
  ['Wendy Zhao', '901'],
  ['Xavier Dupont', '904'],
  ['Yusuf Aydin', '907'],
  ['Zoe Papadakis', '1002'],
  ['Andre Jackson', '1005'],
  ['Bianca Rossi', '1008'],
  ['Caleb Wright', '1101'],
  ['Dina Haddad', '1106'],
  ['Emil Novotny', '1110'],
  ['Fatima Zahra', '1202'],
  ['George Ellis', '1303'],
  ['Helen Park', '1307'],
  ['Ivan Horvat', '1402'],
];

/** A resident whom the building's property-management system knows. */
const managed = (
  id: number,
  name: string,
  email: string,
  record: Partial<DemoRecord>,
): DemoAccount => ({ ...person(id, 'Client', name, email, record), avatar: null });

const managedResidents = () => [
  managed(52, 'Rita Alvarez', 'realpage@example.com', {
    buildingId: 5,
    apartment: '210',
    realPageId: 'r-52',
  }),
  managed(53, 'Ethan Cole', 'entrata@example.com', {
    buildingId: 6,
    apartment: '18',
    entrataId: 'e-53',
    entrataPropertyId: 'tower',
  }),
  managed(54, 'Yara Nasser', 'yardi@example.com', {
    buildingId: 7,
    apartment: '5C',
    yardiId: 'y-54',
    yardiPropertyId: 'cedar-north',
    // Linked to RemoteLock; another phone holds the dormakaba keys.
    remoteLockId: 'rl-54',
    dormakabaCustomerId: '5C',
  }),
  managed(55, 'Silas Grant', 'salesforce@example.com', {
    buildingId: 8,
    apartment: '301',
    salesforceId: 's-55',
  }),
  managed(56, 'Rhea Malik', 'resman@example.com', {
    buildingId: 9,
    apartment: '12B',
    resmanId: 'm-56',
  }),
  // In the other part of a building.
  managed(57, 'Gus Palmer', 'garden@example.com', {
    buildingId: 6,
    apartment: 'G2',
    entrataId: 'e-57',
    entrataPropertyId: 'garden',
  }),
  managed(58, 'Lotte Visser', 'south@example.com', {
    buildingId: 7,
    apartment: '2A',
    yardiId: 'y-58',
    yardiPropertyId: 'cedar-south',
  }),
];

/** Everybody, each once. Larkspur House has 40 residents, besides one who is deactivated. */
export const accounts = (): DemoAccount[] => [
  {
    ...person(1, 'Client', 'Maya Okafor', 'resident@example.com', {
      apartment: '1204',
      zipCode: '60607',
      street: '1200 West Fulton Market',
      dormakabaCustomerId: '1204',
      householdMembers: [112, 113],
    }),
    card: { id: 'card_maya', brand: 'Visa', last4: '4242', exp_month: 8, exp_year: 2031 },
  },
  person(2, 'Staff', 'Luis Herrera', 'staff@example.com', { buildingIds: [1] }),
  person(3, 'PropertyManager', 'Grace Whitfield', 'manager@example.com', {
    buildingIds: [1, 2, 5, 6, 7, 8, 9],
  }),
  person(4, 'ShiftManager', 'Omar Haddad', 'shift@example.com'),
  person(5, 'Valet', 'Jonas Lindqvist', 'valet@example.com'),
  person(6, 'Trainer', 'Priya Raman', 'trainer@example.com'),
  person(7, 'Client', 'Hana Sato', 'quiet@example.com', { buildingId: 2, apartment: '3' }),
  {
    ...person(8, 'Client', 'Peter Novak', 'deactivated@example.com', { apartment: '417' }),
    isDeactivated: true,
  },
  person(9, 'Client', 'Noah Berg', 'owner@example.com', {
    buildingId: 4,
    apartment: '12',
    phoneVerified: false,
    householdMembers: [114, 115],
  }),
  person(10, 'Client', 'Lena Fischer', 'neighbour@example.com', {
    apartment: '1206',
    zipCode: '60607',
    street: '1200 West Fulton Market',
    dormakabaCustomerId: '1206',
  }),
  {
    ...person(11, 'Staff', 'Ruth Adeyemi', 'colleague@example.com', { buildingIds: [1] }),
    avatar: null,
  },
  { ...other(12, 'Theo Okafor', '1204'), avatar: 'theo.png' },
  { ...other(13, 'Ines Okafor', '1204'), avatar: 'ines.png' },
  { ...other(14, 'Alma Berg', '12', 4), avatar: 'alma.png' },
  { ...other(15, 'Sam Berg', '12', 4), avatar: 'sam.png' },
  ...OTHERS.map(([name, apartment], index) => other(16 + index, name, apartment)),
  ...managedResidents(),
  {
    // Goes wherever the building has no staff of its own.
    ...person(59, 'Staff', 'Marco Silva', 'technician@example.com', {
      buildingId: 5,
      buildingIds: [2, 5, 6, 7, 8, 9],
    }),
    avatar: null,
  },
];
