export type DemoAccount = {
  id: number;
  role: 'Client' | 'Staff' | 'PropertyManager' | 'ShiftManager' | 'Valet' | 'Trainer';
  firstName: string;
  lastName: string;
  email: string;
  avatar: string | null;
  password: string;
  isDeactivated?: boolean;
  /** The record of the role: its own id, the building's id, the phone and so on. */
  record: { id: number; buildingId: number; [field: string]: unknown };
};

const PASSWORD = 'Welcome1';

const person = (
  id: number,
  role: DemoAccount['role'],
  name: string,
  email: string,
  record: Partial<DemoAccount['record']> = {},
): DemoAccount => {
  const [firstName, lastName] = name.split(' ');
  return {
    id,
    role,
    firstName,
    lastName,
    email,
    avatar: `${firstName.toLowerCase()}.png`,
    password: PASSWORD,
    record: { id: id + 100, buildingId: 1, phone: 3125550100 + id, phoneVerified: true, ...record },
  };
};

export const accounts = (): DemoAccount[] => [
  person(1, 'Client', 'Maya Okafor', 'resident@example.com', {
    apartment: '1204',
    zipCode: '60607',
    street: '1200 West Fulton Market',
    householdMembers: [
      { id: 141, user: { id: 41, firstName: 'Theo', lastName: 'Okafor', avatar: 'theo.png' } },
      { id: 142, user: { id: 42, firstName: 'Ines', lastName: 'Okafor', avatar: 'ines.png' } },
    ],
  }),
  person(2, 'Staff', 'Luis Herrera', 'staff@example.com'),
  person(3, 'PropertyManager', 'Grace Whitfield', 'manager@example.com', {
    buildingIds: [
      { id: 1, name: 'Larkspur House' },
      { id: 2, name: 'Quiet Mews' },
    ],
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
    householdMembers: [
      { id: 191, user: { id: 91, firstName: 'Alma', lastName: 'Berg', avatar: 'alma.png' } },
      { id: 192, user: { id: 92, firstName: 'Sam', lastName: 'Berg', avatar: 'sam.png' } },
    ],
  }),
];
