/** A guest as the server keeps it, with the resident it belongs to. */
export type DemoGuest = { id: number; clientId: number; name: string; [field: string]: unknown };

/** A time of a day that is so many days from today, by the clock of this machine. */
function at(days: number, hours: number) {
  const date = new Date();
  date.setDate(date.getDate() + days);
  date.setHours(hours, 0, 0, 0);
  return date.toISOString();
}

const guest = (id: number, name: string, fields: Partial<DemoGuest>): DemoGuest => ({
  id,
  clientId: 101,
  name,
  email: '',
  phone: null,
  company: '',
  type: 'Friend',
  notes: '',
  avatar: '',
  mode: 'daily',
  startTime: at(0, 9),
  endTime: at(0, 17),
  periodicity: [],
  monthlyPermission: '',
  keyAccess: false,
  banned: false,
  parkingBalanceSharing: false,
  ...fields,
});

export const guests = (): DemoGuest[] => [
  guest(1, 'Clara Jensen', {
    email: 'clara@example.com',
    phone: 3125550161,
    mode: 'custom',
    startTime: at(1, 15),
    endTime: at(4, 11),
    keyAccess: true,
    parkingBalanceSharing: true,
  }),
  guest(2, 'Benedikt Wolf', {
    phone: 3125550162,
    company: 'Pawsome Walks',
    type: 'Dog Walker',
    notes: 'Biscuit is shy. Please use the side entrance.',
    mode: 'weekly',
    periodicity: [1, 3, 5],
    startTime: at(0, 12),
    endTime: at(0, 14),
  }),
  guest(3, 'Rosa Delgado', {
    type: 'Housekeeper',
    mode: 'monthly',
    monthlyPermission: 'Every first Tuesday of the month',
  }),
  guest(4, 'Victor Hale', { type: 'Other', banned: true }),
];
