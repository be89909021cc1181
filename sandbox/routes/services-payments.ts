/*
 * Serves the bookable services and the shop, takes booking requests and purchases, and saves a
 * resident's card; the rent and food routes are mounted under the same paths. A booking becomes a
 * message in world.sent and may earn a reward. A purchase is priced on the server, charged, and
 * then kept as an invoice that the product route lists for its buyer. Invoices are held in memory
 * and shared by all requests.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { InvoiceRecord } from '../../src/features/services-payments/records.ts';
import {
  appointments,
  bookingTypes,
  categories,
  promoCodes,
  questions,
  shop,
} from '../data/services-payments.ts';
import { bodyOf, formOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';
import { foodRoutes } from './services-payments-food.ts';
import { rentRoutes } from './services-payments-rent.ts';

const YEAR = 365 * 24 * 60 * 60_000;

const purchase = z.strictObject({
  skuId: z.int(),
  cardToken: z.string().min(1),
  promoCode: z.string().min(1).optional(),
});

/**
 * Must stay loose: the pictures arrive as extra fields such as image1, and a plain object schema
 * would strip them before they are counted. The price is coerced because form fields may be text.
 */
const request = z.looseObject({
  name: z.string().min(1),
  questions: z.string(),
  price: z.coerce.number().min(0),
  customPrice: z.string().optional(),
});

/** Services, their shop, and the saved card. */
export const servicesPaymentsRoutes: Routes = (world) => {
  const routes = new Hono();
  const items = shop();
  const invoices: (InvoiceRecord & { clientId: number })[] = [];

  routes.route('/', rentRoutes(world));
  routes.route('/', foodRoutes(world));

  routes.post('/creditcard', async (c) => {
    const person = personOf(world, c);
    world.payments.save(person, (await bodyOf(c)).token);
    return c.json({});
  });

  // Each list is made once and shared by all requests. The shop's is the same array that priceOf
  // searches, so what is shown and what is sold agree.
  const lists = {
    '/booking-type': bookingTypes(),
    '/booking-category/all': categories(),
    '/question': questions(),
    '/shop': items,
  };
  for (const [path, list] of Object.entries(lists)) {
    routes.get(path, (c) => {
      personWithRole(world, c, 'Client');
      return c.json(list);
    });
  }

  routes.get('/training/clientHistory/:from{[0-9]+}/:to{[0-9]+}/:clientId{[0-9]+}', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const { from, to, clientId } = c.req.param();
    if (record.id !== Number(clientId)) throw refuse(403, 'These are not your appointments.');
    // Only residents of building 1 have appointments; others get an empty list. Both ends of the
    // range are included.
    const own = record.buildingId === 1 ? appointments() : [];
    return c.json(own.filter(({ date }) => date >= Number(from) && date <= Number(to)));
  });

  routes.post('/book', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { data, error } = request.safeParse(await formOf(world, c));
    if (error) throw refuse(422, z.prettifyError(error));
    // The schema only checks that this is a string, so malformed JSON throws here, before any
    // message is sent.
    const answers: { question: string; answers: unknown[] }[] = JSON.parse(data.questions);
    const pictures = Object.keys(data).filter((name) => /^image\d+$/.test(name)).length;
    const lines = answers.map((one) => `${one.question} ${one.answers.join(', ') || '–'}`);
    world.sent.push({
      to: 'concierge@larkspur.example',
      text: [
        `${person.firstName} ${person.lastName} asks for: ${data.name}, $${data.customPrice ?? data.price}.`,
        ...lines,
        `Pictures: ${pictures}`,
      ].join(' | '),
      at: new Date().toISOString(),
    });
    // The first-time reward is tried first, and the ordinary one is asked for only when that isn't
    // credited.
    if (!world.rewards.credit(person, 'service:sign-up:first')) {
      world.rewards.credit(person, 'service:sign-up');
    }
    return c.json({});
  });

  // A cost of 45.50 with 10 percent off gives 45.5 * 90 = 4095, rounded as cents, and so 40.95. No
  // code means no discount, while an unknown code keeps the full price and sets isInvalid. The
  // validity route reports that flag beside the price; buying refuses it.
  const priceOf = (skuId: number, promoCode?: string) => {
    const sku = items.flatMap((item) => item.sku).find(({ id }) => id === skuId);
    if (!sku) throw refuse(404, 'This package is no longer on sale.');
    const discount = promoCode === undefined ? 0 : promoCodes[promoCode];
    const price = Math.round(sku.cost * (100 - (discount ?? 0))) / 100;
    return { sku, price, isInvalid: discount === undefined };
  };

  routes.get('/shop/buy/valid/:skuId{[0-9]+}/:giftCard/:promoCode', (c) => {
    personWithRole(world, c, 'Client');
    const { price, isInvalid } = priceOf(Number(c.req.param('skuId')), c.req.param('promoCode'));
    return c.json({ errors: isInvalid ? [{ type: 'Promo code' }] : [], price });
  });

  routes.post('/shop/buy', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { data, error } = purchase.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    // The price is worked out again here; the strict schema refuses a request that brings its own.
    const { sku, price, isInvalid } = priceOf(data.skuId, data.promoCode);
    if (isInvalid) throw refuse(422, 'This promo code is not valid.');
    const cents = Math.round(price * 100);
    world.payments.charge(person, { cents, what: sku.name, cardToken: data.cardToken });
    // Reached only when the charge didn't throw, so a refused card leaves no invoice. Ids follow
    // from the length, which works as long as invoices are never taken out. A package expires 365
    // days after purchase.
    invoices.push({
      id: invoices.length + 1,
      clientId: person.record.id,
      name: sku.name,
      createdAt: Date.now(),
      expDate: Date.now() + YEAR,
      quantity: sku.quantity,
      duration: sku.duration,
      price,
    });
    return c.json({});
  });

  routes.get('/product', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    return c.json(invoices.filter(({ clientId }) => clientId === record.id));
  });

  return routes;
};
