import { randomBytes } from 'node:crypto';
import type { ProcessorPaymentMethod } from '../src/features/services-payments/records.ts';
import type { DemoAccount } from './data/accounts.ts';
import { savedMethods } from './data/services-payments-rent.ts';
import { refuse } from './server.ts';
import type { SentMessage } from './world.ts';

type Card = NonNullable<DemoAccount['card']>;
type TypedCard = { number: string; expMonth: number; expYear: number };

export const dollars = (cents: number) =>
  (cents / 100).toLocaleString('en-US', { style: 'currency', currency: 'USD' });

const random = (kind: string) => `${kind}_${randomBytes(8).toString('hex')}`;

const BRANDS: [start: string, brand: string][] = [
  ['4', 'Visa'],
  ['5', 'Mastercard'],
  ['3', 'American Express'],
];
export const brandOf = (number: string) =>
  BRANDS.find(([start]) => number.startsWith(start))?.[1] ?? 'Card';

/** Test numbers that the card vendor refuses at once, and when they are charged. */
const REFUSED_AT_ONCE = '4000000000000002';
const REFUSED_WHEN_CHARGED = '4000000000000341';
const DECLINED = 'Your card was declined.';

/**
 * The card vendor, the processor at which residents keep what they pay their rent with, and the books
 * of all that was charged: one receipt for each charge. A feature takes money with
 * `world.payments.charge(person, { cents, what, cardToken })`.
 */
export class Payments {
  readonly charges: { clientId: number; cents: number; what: string; at: string }[] = [];
  readonly #tokens = new Map<string, Card>();
  readonly #declined = new Set<string>();
  readonly #processor = new Map<DemoAccount, { key: string; methods: ProcessorPaymentMethod[] }>();
  readonly #sent: SentMessage[];

  constructor(sent: SentMessage[]) {
    this.#sent = sent;
  }

  /** What the vendor answers to a card that somebody has typed. The token works once. */
  createToken({ number, expMonth, expYear }: TypedCard) {
    if (number === REFUSED_AT_ONCE) return { problem: { message: DECLINED } };
    const [token, id] = [random('tok'), random('card')];
    const [brand, last4] = [brandOf(number), number.slice(-4)];
    this.#tokens.set(token, { id, brand, last4, exp_month: expMonth, exp_year: expYear });
    if (number === REFUSED_WHEN_CHARGED) this.#declined.add(id);
    return { id: token };
  }

  /** The card becomes the person's saved one. */
  save(person: DemoAccount, token: unknown) {
    person.card = this.#take(token);
  }

  /** Charges a token, the saved card by its id or, without either, the saved card. */
  charge(person: DemoAccount, bill: { cents: number; what: string; cardToken?: unknown }) {
    const { cardToken, cents, what } = bill;
    const isSaved = cardToken === undefined || cardToken === person.card?.id;
    const card = isSaved ? person.card : this.#take(cardToken);
    if (!card) throw refuse(422, 'Please add a card first.');
    if (this.#declined.has(card.id)) throw refuse(422, DECLINED);
    person.card ??= card;
    this.book(person, cents, `${what}, paid with ${card.brand} ${card.last4}`);
  }

  /** Writes down what was charged in whatever way, and sends the receipt. */
  book(person: DemoAccount, cents: number, what: string) {
    const at = new Date().toISOString();
    this.charges.push({ clientId: person.record.id, cents, what, at });
    this.#sent.push({ to: person.email, text: `Receipt: ${dollars(cents)} for ${what}.`, at });
  }

  /** Gives money back, with a receipt like that of a charge. */
  refund(person: DemoAccount, cents: number, what: string) {
    const at = new Date().toISOString();
    this.charges.push({ clientId: person.record.id, cents: -cents, what, at });
    this.#sent.push({ to: person.email, text: `Refund: ${dollars(cents)} for ${what}.`, at });
  }

  /** What a resident keeps at the processor, and the key to their page there. */
  processorOf(person: DemoAccount) {
    const known = this.#processor.get(person);
    if (known) return known;
    const opened = { key: random('key'), methods: person.card ? savedMethods() : [] };
    this.#processor.set(person, opened);
    return opened;
  }

  /** The methods of whoever has this key. */
  methodsBehind(key: string) {
    const page = [...this.#processor.values()].find((one) => one.key === key);
    if (!page) throw refuse(404, 'This page has expired.');
    return page.methods;
  }

  #take(token: unknown) {
    const card = this.#tokens.get(String(token));
    if (!card) throw refuse(422, 'This card token is unknown, or was used before.');
    this.#tokens.delete(String(token));
    return card;
  }
}
