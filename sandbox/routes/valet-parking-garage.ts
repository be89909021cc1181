/*
 * Keeps the cars, the residents' balances and the payment log in memory, and moves each car
 * through its stay. Routes add a car, then lead it on with step, which checks the order of states,
 * works out the fee, tries to pay it from the balance and notifies the resident. A car belongs to
 * a resident either directly or through a guest, and hostOf settles which; fees, payment and
 * messages all build on that. The state is shared, so everything that serves the same garage must
 * hold the same instance.
 */
import { formatInZone } from '../../src/core/time/zones.ts';
import type {
  ValetAction,
  ValetSettings,
  ValetVehicleStatus,
} from '../../src/features/valet-parking/records.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { parkingBalances, parkingLog, vehicles, type DemoVehicle } from '../data/valet-parking.ts';
import { refuse } from '../server.ts';
import type { World } from '../world.ts';

/**
 * The five steps form a circle: check-out ends in the state where check-in begins, so the same car
 * can come back for another stay.
 */
const STEPS: Record<ValetAction, [from: ValetVehicleStatus, to: ValetVehicleStatus]> = {
  'check-in': ['checked-out', 'checked-in'],
  request: ['checked-in', 'requested'],
  assign: ['requested', 'in-progress'],
  arrive: ['in-progress', 'arrived'],
  'check-out': ['arrived', 'checked-out'],
};

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** The cars of all buildings, and what is paid for them. */
export class Garage {
  readonly vehicles = vehicles();
  readonly balances = parkingBalances();
  readonly log = parkingLog();
  readonly #world: World;
  /**
   * Raised before use, and both adding a car and checking it in take a number. The first new car
   * gets 204124 when it is added and 204125 as its actual ticket.
   */
  #tickets = 204123;

  constructor(world: World) {
    this.#world = world;
  }

  settingsOf = (buildingId: number) => this.#world.settings[buildingId].valet as ValetSettings;

  /**
   * A car without a guestId must find no guest, even if some guest had no id either.
   */
  #guestOf = ({ guestId }: DemoVehicle) =>
    this.#world.guests.find(({ id }) => id === guestId && guestId !== undefined);
  /**
   * The role is compared too, because an equal record id under another role would be a different
   * person.
   */
  #personOf = (clientId?: number | null) =>
    this.#world.accounts.find(({ role, record }) => role === 'Client' && record.id === clientId);

  /** The resident whose car it is, or whose guest's. */
  hostOf = (vehicle: DemoVehicle) =>
    this.#personOf(vehicle.clientId ?? this.#guestOf(vehicle)?.clientId);

  /** As the app reads it. */
  seen(vehicle: DemoVehicle) {
    // The two ids stay inside; the underscored names only take them out of the rest.
    const { buildingId: _building, guestId: _guest, ...fields } = vehicle;
    const [guest, host] = [this.#guestOf(vehicle), this.hostOf(vehicle)];
    const name = host ? `${host.firstName} ${host.lastName}` : '';
    const unit = host?.record.apartment ?? '';
    return {
      ...fields,
      clientName: guest ? '' : name,
      apartment: guest ? '' : unit,
      ...(host && !guest && { phone: fields.phone || host.record.phone }),
      ...(guest && {
        phone: fields.phone || guest.phone || '',
        visitorName: fields.visitorName || guest.name,
        residentName: name,
        residentUnit: unit,
      }),
    };
  }

  /** As its resident reads it in a list. */
  parked = ({ id, licensePlate, color, make, model, status }: DemoVehicle) => ({
    vehicleId: id,
    licensePlate,
    color,
    make,
    model,
    status,
  });

  add(fields: Partial<DemoVehicle> & Pick<DemoVehicle, 'buildingId' | 'licensePlate'>) {
    this.refuseTaken(fields.licensePlate, fields.buildingId);
    // One above the highest id, and 1 for an empty garage. Ids are not the position in the list,
    // since cars can be removed from it.
    const id = Math.max(0, ...this.vehicles.map((one) => one.id)) + 1;
    const nothing = { phone: '', visitorName: '', color: '', make: '', model: '', photo: null };
    const who = { clientId: null, residentName: '', residentUnit: '' };
    // The order of the spreads matters: given fields replace the blanks, while the id and the
    // blank ticket come last, so no caller can set them or begin a car in another state.
    const vehicle = { ...nothing, ...who, ...fields, id, ...this.#noTicket() };
    this.vehicles.push(vehicle);
    return vehicle;
  }

  #noTicket = () => ({
    status: 'checked-out' as const,
    ticketId: ++this.#tickets,
    ticketNumber: '',
    ticketPhotos: null,
    startDate: null,
    endDate: null,
    paid: false,
    serviceFee: 0,
    tip: 0,
    keyTag: null,
  });

  refuseTaken(licensePlate: string, buildingId: number, id?: number) {
    // The id names the car being edited, which may keep its own plate. Without one, every car in
    // the building is compared.
    const isIt = (one: DemoVehicle) =>
      one.id !== id && one.buildingId === buildingId && samePlate(one.licensePlate, licensePlate);
    if (this.vehicles.some(isIt)) throw refuse(409, 'Another vehicle has this license plate.');
  }

  /** What the stay costs as long as it lasts now. */
  feeOf({ startDate, clientId, buildingId, serviceFee, status }: DemoVehicle) {
    // The price grows only while the car is checked in. Afterwards the fee that step or the
    // payment page stored stands.
    if (status !== 'checked-in') return serviceFee;
    const { pricing, freeForResidents } = this.settingsOf(buildingId);
    if (clientId && freeForResidents) return 0;
    const hours = (Date.now() - new Date(startDate ?? Date.now()).getTime()) / HOUR;
    const bands = pricing.filter(({ enabled }) => enabled);
    // The first enabled band that is long enough wins, so bands have to be listed from short to
    // long. With bands of 2 and 24 hours, a stay of 3 hours costs the second price, and so does
    // one of 30 hours, as the last band covers whatever is longer. No enabled band means 0.
    return (bands.find(({ duration }) => hours <= duration) ?? bands.at(-1))?.price ?? 0;
  }

  /** Leads a car on, if it is where the action begins. */
  step(vehicle: DemoVehicle, action: ValetAction) {
    const [from, to] = STEPS[action] ?? [];
    if (!to) throw refuse(404, 'There is no such action.');
    if (vehicle.status !== from) throw refuse(409, `This vehicle is ${vehicle.status} already.`);
    const { paymentRequired, freeForResidents } = this.settingsOf(vehicle.buildingId);
    const isFree = Boolean(freeForResidents && vehicle.clientId);
    const now = new Date().toISOString();

    if (action === 'check-in') {
      // A fresh ticket clears the fee, tip, payment, photos and key tag of the last stay. Its
      // "checked-out" status is replaced at the end of this method.
      const ticket = { ...this.#noTicket(), startDate: now };
      Object.assign(vehicle, ticket, { ticketNumber: String(ticket.ticketId) });
    }
    if (action === 'request') {
      if (paymentRequired && !vehicle.paid && !isFree) {
        throw refuse(409, 'This parking is not paid yet.');
      }
      // Has to come before the status changes, because feeOf counts the hours only for a
      // checked-in car. A fee that is already paid is left alone.
      if (!vehicle.paid) vehicle.serviceFee = this.feeOf(vehicle);
      vehicle.endDate = now;
      // Needs the fee from above, as that is the amount it takes.
      this.#payFromBalance(vehicle);
    }
    if (action === 'check-out' && !vehicle.paid && !isFree) {
      throw refuse(409, 'This parking is not paid yet.');
    }
    vehicle.status = to;
    this.#tellHost(vehicle);
  }

  /** Residents and the guests with whom they share it park on the balance, as long as it lasts. */
  #payFromBalance(vehicle: DemoVehicle) {
    const host = this.hostOf(vehicle);
    const guest = this.#guestOf(vehicle);
    if (vehicle.paid || !host || (guest && !guest.parkingBalanceSharing)) return;
    const balance = this.balances[host.record.id] ?? 0;
    // Nothing is taken in part: 800 against a fee of 1000 stays 800 and the car stays unpaid,
    // while 2500 becomes 1500 and the car is paid.
    if (balance < vehicle.serviceFee) return;
    this.balances[host.record.id] = balance - vehicle.serviceFee;
    vehicle.paid = true;
    this.#write(host, guest?.name ?? `${host.firstName} ${host.lastName}`, vehicle);
  }

  #write(host: DemoAccount, initiator: string, { startDate, buildingId, serviceFee }: DemoVehicle) {
    const zone = String(this.#world.buildings.find(({ id }) => id === buildingId)?.timezone);
    const start = new Date(startDate ?? Date.now()).getTime();
    // 125 minutes are logged as "2 h 5 min".
    const minutes = Math.round((Date.now() - start) / MINUTE);
    const clock = (moment: number) => formatInZone(moment, 'MM/dd/yyyy h:mm a', zone);
    this.log.unshift({
      clientId: host.record.id,
      initiator,
      amount: serviceFee,
      checkin: clock(start),
      checkout: clock(Date.now()),
      duration: `${Math.floor(minutes / 60)} h ${minutes % 60} min`,
    });
  }

  #tellHost(vehicle: DemoVehicle) {
    const host = this.hostOf(vehicle);
    // Cars that a valet adds by plate alone have no resident to tell.
    if (!host) return;
    const { licensePlate, guestId = '' } = vehicle;
    const text = `${licensePlate} is ${vehicle.status.replace('-', ' ')}`;
    this.#world.push.notify(`client${host.record.id}`, { licensePlate, guestId }, 'Parking', text);
  }
}

export const samePlate = (one: string, other: string) =>
  one.trim().toLowerCase() === other.trim().toLowerCase();
