const WEEKDAYS = ['Mo', 'Tu', 'We', 'Th', 'Fr'];

/** The package settings of each building that takes in packages, by the building's id. */
export const packagesSettings = (): Partial<Record<number, Record<string, unknown>>> => ({
  1: {
    locations: [{ name: 'Front Desk' }, { name: 'Package Room A' }, { name: 'Cold Storage' }],
    businessHours: [
      ...WEEKDAYS.map((name) => ({ name, startTime: 9 * 60, endTime: 18 * 60 })),
      { name: 'Sa', startTime: 10 * 60, endTime: 14 * 60 },
    ],
    deliverySlotLength: 2,
    d2dMode: true,
    allowQuickScan: true,
    trackingNumberRequired: false,
    allowASAP: true,
    packageRooms: [
      { id: 1, name: 'Lobby Lockers', url: '/sandbox/pages/package-room/Lobby-Lockers' },
      { id: 2, name: 'Package Room A', url: '/sandbox/pages/package-room/Package-Room-A' },
    ],
  },
});
