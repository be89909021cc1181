import type { Context } from 'hono';
import { demoPackages, type DemoPackage } from '../data/packages.ts';
import { personOf, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** As many deliveries fit into a slot. */
const CAPACITY = 3;

/** What residents and staff share: the packages, and who may do something with them. */
export function createPackages(world: World) {
  const packages = demoPackages();

  /** The record as the app gets it, with its resident. */
  const filled = (one: DemoPackage): DemoPackage => {
    const resident = world.accounts.find(({ record }) => record.id === one.clientId);
    return {
      ...one,
      residentName: resident && `${resident.firstName} ${resident.lastName}`,
      residentUnit: resident?.record.apartment,
      residentAvatar: resident?.avatar,
      residentPhone: resident?.record.phone,
      residentEmail: resident?.email,
      inHouse: Boolean(resident?.record.inHouse),
    };
  };

  /** The packages that a call names, as far as the person may work on them. */
  function find(c: Context, ids: unknown) {
    const { role, record } = personOf(world, c);
    return [ids].flat().map((id) => {
      const one = packages.find((each) => each.id === Number(id));
      if (!one) throw refuse(404, 'This package does not exist any more.');
      if (role === 'Client' && one.clientId !== record.id)
        throw refuse(403, 'You may not do this.');
      return one;
    });
  }

  const notify = ({ id, clientId, carrier, trackingNumber }: DemoPackage, title: string) => {
    const name = [carrier?.toUpperCase(), trackingNumber].filter(Boolean).join(' ');
    world.push.notify(`client${clientId}`, { packageId: id }, title, name);
  };

  const isFull = (buildingId: number, deliveryDate: number, start: number, except: number[] = []) =>
    packages.filter(
      (one) =>
        one.buildingId === buildingId &&
        one.status === 'Requested' &&
        one.deliveryDate === deliveryDate &&
        one.deliveryHours === start &&
        !except.includes(one.id),
    ).length >= CAPACITY;

  return { packages, filled, find, notify, isFull };
}

export type Packages = ReturnType<typeof createPackages>;
