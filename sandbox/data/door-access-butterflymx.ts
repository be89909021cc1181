import { at } from '../clock.ts';

const devices = (...ids: string[]) => ({
  devices: { data: ids.map((id) => ({ id, type: 'panels' })) },
});

/** Keys for visitors of every kind: one that opens now, one that is still to come, and old ones. */
export const keychains = () => [
  {
    id: 'key-1',
    type: 'keychains',
    attributes: {
      name: 'Dog walker',
      kind: 'recurring',
      starts_at: at('12:00', -20),
      ends_at: at('14:00', 60),
      weekdays: ['mon', 'wed', 'fri'],
    },
    relationships: devices('bmx-1', 'bmx-2'),
  },
  {
    id: 'key-2',
    type: 'keychains',
    attributes: {
      name: 'Grandparents',
      kind: 'custom',
      starts_at: at('20:00'),
      ends_at: at('08:00', 1),
    },
    relationships: devices('bmx-1'),
  },
  {
    id: 'key-3',
    type: 'keychains',
    attributes: {
      name: 'Sofa delivery',
      kind: 'one_time',
      starts_at: at('08:00', -3),
      ends_at: at('23:59', -2),
    },
    relationships: devices('bmx-2'),
  },
  {
    // Its door is gone.
    id: 'key-4',
    type: 'keychains',
    attributes: {
      name: 'Painters',
      kind: 'custom',
      starts_at: at('07:00', -30),
      ends_at: at('17:00', -25),
    },
    relationships: devices('bmx-9'),
  },
];

const seconds = (moment: string) => new Date(moment).getTime() / 1000;

export const calls = () => [
  { doorName: 'Main Entrance', action: 'missedCall', date: seconds(at('09:12')) },
  { doorName: 'Main Entrance', action: 'accessGranted', date: seconds(at('18:40', -1)) },
  { doorName: 'Garage Gate', action: 'answeredCall', date: seconds(at('11:05', -4)) },
  { doorName: 'Main Entrance', action: 'declinedCall', date: seconds(at('16:30', -9)) },
];

const release = (id: number, device: string, method: string, loggedAt: string, thumb?: string) => ({
  id: `release-${id}`,
  type: 'door_releases',
  attributes: {
    release_method: method,
    door_release_type: 'front_door',
    logged_at: loggedAt,
    thumb_url: thumb ?? null,
  },
  relationships: { device: { data: { id: device, type: 'panels' } } },
});

/** Some come with a picture of who was there. */
export const releases = (origin: string) => [
  release(1, 'bmx-1', 'pin', at('19:20', -1), `${origin}/tolvary-building/door.jpg`),
  release(2, 'bmx-2', 'qr', at('08:02', -1)),
  release(3, 'bmx-1', 'api', at('17:45', -2)),
  release(4, 'bmx-1', 'panel', at('12:10', -6)),
  release(5, 'bmx-9', 'swipe', at('10:00', -8)),
];
