/*
 * Registers phones with dormakaba and lets them open doors with the keys they hold. The cloud
 * first makes a token, onRegister notes which customer a phone begins with, and onCompleteRegister
 * uses up the token and ties the phone to that customer. From then on the phone's keys are the
 * locks of the customer's account. The platform's own view in `phones` is separate and changes
 * only in check-user-device.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { locks } from '../data/door-access-locks.ts';
import { bodyOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';

/**
 * The id depends on the phone alone, so a phone keeps it across calls: `a` always gives
 * `installation-a`.
 */
const installationOn = (phone: string) => `installation-${phone}`;

/** dormakaba: the server that registers phones, and the module that keeps the keys of one person. */
export function dormakaba(world: World) {
  const cloud = new Hono();
  const api = new Hono();
  const tokens = new Set<string>();
  /** The registered phone of each customer, as the platform's server knows it. */
  const phones = new Map<string, string>([['5C', 'installation-another-phone']]);
  /** Who has registered some phone with the vendor. */
  const registered = new Set(['5C']);
  /** Whose keys are on each phone. They stay there when somebody else signs in to the app. */
  const holders = new Map<string, string>();
  // The customer each phone last began to register. Completion reads the entry and leaves it in
  // place.
  const begun = new Map<string, string>();

  // "custom#12345678-1204"
  const customerIn = (registrationId: unknown) => String(registrationId).split('-').at(-1) ?? '';
  const customerOf = ({ record }: DemoAccount) => String(record.dormakabaCustomerId);

  // Stands before the cloud's routes because Hono runs handlers in the order they are added; below
  // them it would not guard them.
  cloud.use(async (c, next) => {
    const [, secret = ''] = (c.req.header('authorization') ?? '').split(' ');
    // Basic credentials decode to user:password, and only the password is compared. Without a
    // header the decoded text is empty, the password is undefined and the request is refused.
    const password = Buffer.from(secret, 'base64').toString().split(':')[1];
    if (password !== 'demo') throw refuse(401, 'The integration user is unknown.');
    return next();
  });
  cloud.post('/public/mobileappserver/PrepareCustomRegistration', (c) => {
    const token = randomUUID();
    tokens.add(token);
    return c.json({ prepareCustomRegistrationResponse: { token } });
  });
  cloud.post('/public/mobileappserver/IsMobileDeviceEligible', async (c) => {
    const { isMobileDeviceEligibleRequest: request } = await bodyOf(c);
    const { publicRegistrationId } = request as { publicRegistrationId: string };
    // For "custom#12345678-1204" the customer is 1204, who is eligible once some phone has
    // completed a registration for them.
    const isEligible = registered.has(customerIn(publicRegistrationId));
    return c.json({ isMobileDeviceEligibleResponse: { isEligible } });
  });

  api.post('/dormakaba/check-user-device', async (c) => {
    const customer = customerOf(personWithRole(world, c, 'Client'));
    const { deviceId, override } = await bodyOf(c);
    // Only an override changes the known phone. Customer 5C starts with another phone, so a
    // different deviceId is not found until it is sent with override.
    if (override) phones.set(customer, String(deviceId));
    return c.json({ deviceFound: phones.get(customer) === deviceId });
  });

  const keysOn = (phone: string) => {
    // An unregistered phone has no holder. The undefined from the map equals no customer, since
    // customerOf always returns text, so the phone has no keys.
    const holder = world.accounts.find((one) => customerOf(one) === holders.get(phone));
    return locks().filter(
      ({ vendor, emails }) => vendor === 'dormakaba' && holder && emails.includes(holder.email),
    );
  };

  const DormakabaNativeModule = {
    initSdk() {},
    getAppInstanceId: installationOn,
    // `void` drops the Map that set returns, so it does not become the answer of the call.
    onRegister: (phone: string, _pushToken: string, registrationId: string) =>
      void begun.set(phone, customerIn(registrationId)),
    onCompleteRegister(phone: string, token: string) {
      const customer = begun.get(phone);
      // Deleting the token also tests it, so a token completes one registration only. The customer
      // is checked first, so a phone that has not begun does not use up a token.
      if (!customer || !tokens.delete(token)) throw refuse(403, 'The registration has failed.');
      registered.add(customer);
      // A phone has one holder at a time: a later registration replaces the former customer and so
      // the keys.
      holders.set(phone, customer);
    },
    onSyncWithBackend() {},
    getAllNeonFiles: (phone: string) => keysOn(phone).map(({ id }) => ({ FileId: id })),
    /** The simulated phone touches the lock as soon as the key is ready. */
    async onActivateNeonFile(phone: string, fileId: string) {
      const key = keysOn(phone).find(({ id }) => id === fileId);
      const holder = world.accounts.find((one) => customerOf(one) === holders.get(phone));
      if (!key || !holder) throw refuse(404, 'This key is not on the phone.');
      // With no lock near, the activation ends without an error and without an opening.
      if (world.doors.phoneMeets === 'no lock near') return;
      await world.doors.meetLock();
      world.doors.open(holder, 'dormakaba', key.name);
    },
    // Empty functions like this one let the app's call succeed; a name absent from the module
    // would be answered with a 404.
    onDeactivateNeonFile() {},
    requestPassPresentationSuppression() {},
  };
  return { api, cloud, modules: { DormakabaNativeModule, LegicManager: { startMonitoring() {} } } };
}
