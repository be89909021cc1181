/** A door as its vendor lists it. `more` holds what only that vendor tells. */
export type DemoDoor = { id: string; name: string; more?: Record<string, string> };

const door = (id: string, name: string, more?: DemoDoor['more']): DemoDoor => ({ id, name, more });

export type DoorVendor = 'ButterflyMX' | 'Rently' | 'Openpath' | 'Akuvox' | 'Swiftlane' | '2N';

/** Who may open what. Neighbours share the house's doors, never those of their homes. */
const DOORS: Record<string, Partial<Record<DoorVendor, DemoDoor[]>>> = {
  'resident@example.com': {
    ButterflyMX: [
      door('bmx-1', 'Main Entrance', { type: 'panels' }),
      door('bmx-2', 'Garage Gate', { type: 'keypads' }),
      door('bmx-3', 'Back Door', { type: 'access_controllers' }),
    ],
    // Two locks of one home.
    Rently: [door('rently-1', 'Home 1204'), door('rently-2', 'Home 1204')],
    Openpath: [door('501', 'Lobby'), door('502', 'Parcel Room')],
    Akuvox: [door('0C11050A1204', 'Courtyard'), door('0C11050A9999', 'Rooftop Terrace, East Wing')],
    Swiftlane: [door('sl-1', 'North Elevator'), door('sl-2', 'South Elevator')],
    '2N': [door('2n-1', 'Delivery Entrance')],
  },
  'neighbour@example.com': {
    ButterflyMX: [door('bmx-1', 'Main Entrance', { type: 'panels' })],
    Rently: [door('rently-6', 'Home 1206')],
    Openpath: [door('501', 'Lobby')],
    Akuvox: [door('0C11050A1206', 'Garden')],
    Swiftlane: [door('sl-2', 'South Elevator')],
    '2N': [door('2n-1', 'Delivery Entrance')],
  },
};

export const doorsOf = ({ email }: { email: string }, vendor: DoorVendor) =>
  DOORS[email]?.[vendor] ?? [];
