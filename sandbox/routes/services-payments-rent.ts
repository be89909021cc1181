/*
 * Shows a household's charges, takes payments towards them and keeps each person's autopay
 * settings. A payment is checked against the payer's saved methods and the current processing fee,
 * then settled on the ledger and booked with a receipt. Ledgers belong to a home and autopay to a
 * person; both live in memory as long as these routes. Charges hold dollars while requests carry
 * whole cents, so toCents stands between the two.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { RentCharge } from '../../src/features/services-payments/records.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { bills, processingFees } from '../data/services-payments-rent.ts';
import { dollars } from '../payments.ts';
import { bodyOf, buildingOf, personWithRole, refuse, type Routes } from '../server.ts';

const METHOD = z.enum(['ACH', 'CreditCard']);
/**
 * Both amounts are whole cents. billingAmount goes towards the bills, and totalAmount adds the
 * processing fee.
 */
const batch = z.strictObject({
  paymentToken: z.string(),
  billingAmount: z.int().positive(),
  totalAmount: z.int().positive(),
  paymentType: METHOD,
});
const autopay = z.strictObject({
  autoPayTerms: z.literal(true),
  isAutoPayEnabled: z.boolean(),
  dayOfTheMonth: z.int().min(1).max(5),
  amount: z.int().positive(),
  paymentMethodToken: z.string(),
  paymentMethodType: METHOD,
});
type Autopay = Omit<z.infer<typeof autopay>, 'autoPayTerms'>;

/**
 * Rounding is needed because 19.99 * 100 comes out just below 1999.
 */
const toCents = (amount: number) => Math.round(amount * 100);
const itemsOf = (charges: RentCharge[]) => charges.flatMap(({ transactions }) => transactions);
const balanceOf = (charges: RentCharge[]) =>
  itemsOf(charges).reduce((sum, { balanceDue }) => sum + toCents(balanceDue), 0);

/** A payment names no bill: it settles them from the first one on. What is too much stays as a credit. */
function settle(charges: RentCharge[], paid: number) {
  // With 50.00 and 30.00 due and 10000 cents paid, the first item takes 5000 and the last takes
  // all that is left, ending at -20.00. A credit on an earlier item is set to zero and its amount
  // added to what is left. Without items nothing changes.
  const items = itemsOf(charges);
  let left = paid;
  for (const item of items) {
    const part = item === items.at(-1) ? left : Math.min(left, toCents(item.balanceDue));
    item.balanceDue = (toCents(item.balanceDue) - part) / 100;
    left -= part;
  }
}

/** Rent, or the dues of an association. */
export const rentRoutes: Routes = (world) => {
  const routes = new Hono();
  /** Each home has one, whoever of the household pays. */
  const ledgers = new Map<string, RentCharge[]>();
  const autopays = new Map<DemoAccount, Autopay>();

  const buildingOfTenant = ({ record }: DemoAccount) =>
    world.buildings.find(({ id }) => id === record.buildingId);

  const ledgerOf = (person: DemoAccount) => {
    // People with the same building and apartment share one key, and so one array of charges.
    // Bills are made on the first request only; later calls must return the same array, or
    // payments already settled would be lost.
    const home = `${person.record.buildingId}/${person.record.apartment}`;
    const ledger = ledgers.get(home) ?? bills(Boolean(buildingOfTenant(person)?.isHoa));
    ledgers.set(home, ledger);
    return ledger;
  };

  const methodOf = (person: DemoAccount, token: string, kind: z.infer<typeof METHOD>) => {
    const method = world.payments
      .processorOf(person)
      .methods.find(({ encryptedTokenId }) => encryptedTokenId === token);
    // The kind sent with a payment picks the fee, so it must fit the saved method: a bank account
    // sent as CreditCard is refused, just like an unknown token.
    const isRight = method && (method.cardType === 'ACH') === (kind === 'ACH');
    if (!isRight) throw refuse(422, 'This payment method does not exist.');
    return method;
  };

  // A building's record may hold these fields too, to try what its residents then see.
  routes.get('/client/payment-settings', (c) => {
    const building = buildingOfTenant(personWithRole(world, c, 'Client'));
    return c.json({
      allowAutopay: building?.allowAutopay ?? true,
      allowChargesSelection: building?.allowChargesSelection ?? true,
      allowPartialPayment: building?.allowPartialPayment ?? true,
    });
  });

  routes.get('/yardi/client/transactions', (c) => {
    const person = personWithRole(world, c, 'Client');
    const building = buildingOfTenant(person);
    // Filtering works on copies, so the ledger keeps its settled items. Only a balance of exactly
    // zero is hidden; a credit, being negative, still shows.
    return c.json({
      charges: ledgerOf(person)
        .map((charge) => ({
          ...charge,
          transactions: charge.transactions.filter(({ balanceDue }) => balanceDue !== 0),
        }))
        .filter(({ transactions }) => transactions.length > 0),
      blockPayment: building?.blockPayment ?? false,
      blockPaymentMessage: building?.blockPaymentMessage,
    });
  });

  routes.get('/building/:id{[0-9]+}/processing-fee', (c) => {
    buildingOf(personWithRole(world, c, 'Client'), c.req.param('id'));
    return c.json(processingFees());
  });

  routes.get('/everyware/client', (c) => {
    const { key, methods } = world.payments.processorOf(personWithRole(world, c, 'Client'));
    return c.json({
      cardPaymentMethods: methods.filter(({ cardType }) => cardType !== 'ACH'),
      achPaymentMethods: methods.filter(({ cardType }) => cardType === 'ACH'),
      tokenizeURL: `/sandbox/payments/processor/${key}`,
    });
  });

  routes.post('/yardi/client/transactions-batch', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { data, error } = batch.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    const { billingAmount, totalAmount, paymentToken, paymentType } = data;
    const method = methodOf(person, paymentToken, paymentType);
    const kind = paymentType === 'ACH' ? 'ach' : 'card';
    const fee = processingFees().find(({ type }) => type === kind)?.percentage ?? 0;
    // For 10000 cents and a fee of 3 percent, 10300 is expected. One cent either way is let
    // through for rounding; 10302 is refused.
    const expected = billingAmount * (1 + fee / 100);
    if (Math.abs(totalAmount - expected) > 1) throw refuse(422, 'The processing fee has changed.');

    const ledger = ledgerOf(person);
    // This changes the ledger in place and nothing undoes it, so all checks have to come first.
    // Only billingAmount is settled, as the fee is no part of the bills.
    settle(ledger, billingAmount);
    // Read after settling, because the receipt states the new balance.
    const balance = dollars(balanceOf(ledger));
    const what = `your bills (${dollars(billingAmount)}) and the processing fee`;
    world.payments.book(
      person,
      totalAmount,
      `${what}, paid with ${method.cardType} ${method.accountNumberLastFour}. Your balance is now ${balance}`,
    );
    return c.json({});
  });

  routes.get('/yardi/autopay', (c) =>
    c.json(autopays.get(personWithRole(world, c, 'Client')) ?? {}),
  );

  routes.put('/yardi/autopay', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { data, error } = autopay.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    // Agreeing to the terms is required in each request but not stored, so the settings read back
    // don't contain it.
    const { autoPayTerms: _, ...settings } = data;
    // The method must exist even when the request turns autopay off. The new settings then replace
    // the old ones as a whole.
    methodOf(person, settings.paymentMethodToken, settings.paymentMethodType);
    autopays.set(person, settings);
    return c.json({});
  });

  return routes;
};
