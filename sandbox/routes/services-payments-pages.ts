/*
 * Plays the outside services that the app hands over to: the card vendor's token endpoint, the
 * payment processor's pages, a rent page, and a food store with its order lookup. The processor's
 * form posts back to the same key, and a saved method goes into the list that world.payments holds
 * behind that key. The store page has a script that keeps the bag in the browser and reports each
 * change to the surrounding app by message. The resulting order id is what the account route later
 * prices.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { z } from 'zod';
import { dishes, itemsOf, priceOf } from '../data/services-payments-food.ts';
import { brandOf, dollars } from '../payments.ts';
import { bodyOf, refuse, type Routes } from '../server.ts';
import { page } from './webApp.ts';

/**
 * Spaces in the number or unknown fields make the check fail. The year may be any whole number,
 * even a past one.
 */
const typedCard = z.strictObject({
  number: z.string().regex(/^\d{14,16}$/),
  expMonth: z.int().min(1).max(12),
  expYear: z.int(),
});

/**
 * The length is checked after everything but digits is dropped: "5555 5555 5555 4444" passes as 16
 * digits, while "ab12" leaves "12" and is refused. The handler needs four digits for
 * accountNumberLastFour.
 */
const newMethod = z.object({
  kind: z.enum(['card', 'bank']),
  number: z
    .string()
    .transform((text) => text.replace(/\D/g, ''))
    .pipe(z.string().min(4)),
});

/** What the app leaves to other companies when money is due. */
export const paymentPages: Routes = (world) => {
  const routes = new Hono();

  // The card vendor, for browsers: on phones its own SDK asks its own server.
  routes.post('/token', async (c) => {
    // A failed check leaves data undefined instead of throwing, so a wrong card is answered with a
    // problem in the body, not an error status.
    const { data } = typedCard.safeParse(await bodyOf(c));
    return c.json(
      data ? world.payments.createToken(data) : { problem: { message: 'This is no card.' } },
    );
  });

  routes.get('/processor/:key', (c) => {
    world.payments.methodsBehind(c.req.param('key'));
    return c.html(
      page(
        'New payment method',
        html`<h1>New payment method</h1>
          <p>This is the page of the payment processor.</p>
          <form method="post">
            <p>
              <label><input type="radio" name="kind" value="card" checked /> Card</label>
              <label><input type="radio" name="kind" value="bank" /> Bank account</label>
            </p>
            <p>
              <label>
                Number<br /><input name="number" inputmode="numeric" value="5555 5555 5555 4444" />
              </label>
            </p>
            <button>Save</button>
          </form>`,
      ),
    );
  });

  routes.post('/processor/:key{[^/]+}', async (c) => {
    const key = c.req.param('key');
    const methods = world.payments.methodsBehind(key);
    const { data } = newMethod.safeParse(await c.req.parseBody());
    // Status 303 makes the browser follow with a GET, so reloading the page it lands on doesn't
    // post the form again.
    if (!data) return c.redirect(`/sandbox/payments/processor/${key}`, 303);
    const isCard = data.kind === 'card';
    // The first method with a number ending in 4444 becomes pm-1-4444; the running count keeps two
    // with the same ending apart. A bank account is marked by the cardType 'ACH', which the rent
    // routes use to tell it from cards, and has no expiry date.
    methods.push({
      encryptedTokenId: `pm-${methods.length + 1}-${data.number.slice(-4)}`,
      accountNumberLastFour: data.number.slice(-4),
      cardType: isCard ? brandOf(data.number) : 'ACH',
      ...(isCard && { expirationMonth: 4, expirationYear: 2030 }),
    });
    return c.redirect(`/sandbox/payments/processor/${key}/success`, 303);
  });

  routes.get('/processor/:key/success', (c) => c.html(page('Saved', html`<h1>Saved</h1>`)));

  routes.get('/rent', (c) =>
    c.html(
      page(
        'Rent',
        html`<h1>Quiet Mews</h1>
          <p>This building takes its rent on a page of its own.</p>
          <button>Pay $1,420.00</button>`,
      ),
    ),
  );

  // The food store, and its own server.
  routes.get('/store', (c) => {
    const given = c.req.query();
    // Missing parts are dropped before joining, so no stray spaces or commas remain: 12, Elm St
    // and Chicago without an apartment give "12 Elm St, Chicago". With nothing given the text is
    // empty and the page asks for the address.
    const street = [given.streetNumber, given.streetName, given.userApartmentNumber]
      .filter(Boolean)
      .join(' ');
    const place = [street, given.city].filter(Boolean).join(', ');
    // The script goes last because it looks for the buttons as soon as it runs. Its list of dishes
    // passes through raw, since the template would escape the JSON's quotes and break the script.
    // Each Add sends the whole bag again under a new order id.
    return c.html(
      page(
        'Food',
        html`<h1>Food nearby</h1>
          <p>${place ? `To ${place}` : 'Where do you live?'}</p>
          <ul>
            ${dishes.map(
              ({ product_id, name, price }) =>
                html`<li>
                  <span>${name}<br />${dollars(price)}</span>
                  <button data-id="${product_id}" aria-label="Add ${name}">Add</button>
                </li>`,
            )}
          </ul>
          <p role="status">Your bag is empty.</p>
          <button id="checkout">Checkout</button>
          ${store}`,
      ),
    );
  });

  routes.get('/account/orders', (c) => {
    if (c.req.header('Id-Token') !== 'demo') throw refuse(401, 'Unknown partner.');
    // The script writes the bag into the id as product, x and quantity: two of dish 7 end in
    // "-7x2". That is why no order has to be stored here. An id without items gives an empty list,
    // not a 404.
    const id = c.req.query('order_id') ?? '';
    if (itemsOf(id).length === 0) return c.json({ orders: [] });
    const price = priceOf(id);
    const quote = {
      subtotal: price.orderPrice,
      delivery_fee_cents: price.deliveryFee,
      service_fee_cents: price.serviceFee,
      small_order_fee_cents: price.smallOrderFee,
      sales_tax_cents: price.salesTax,
    };
    return c.json({
      orders: [{ order_id: id, final_quote: { quote }, driver_tip_cents: price.driverTips }],
    });
  });

  return routes;
};

/** A phone's web view and a browser's frame hear their page in different ways. */
const store = html`<script>
  const full = (picture) => picture && new URL('/tolvary-images/booking/' + picture, location).href;
  const dishes = ${raw(JSON.stringify(dishes))}.map((dish) => ({
    ...dish,
    image: full(dish.image),
    thumbnail_image: full(dish.thumbnail_image),
  }));
  const bag = {};
  const tell = (message) => {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  };
  document.querySelectorAll('[data-id]').forEach((button) => {
    button.onclick = () => {
      bag[button.dataset.id] = (bag[button.dataset.id] || 0) + 1;
      const items = dishes
        .filter((dish) => bag[dish.product_id])
        .map((dish) => ({ ...dish, quantity: bag[dish.product_id] }));
      const count = items.reduce((sum, { quantity }) => sum + quantity, 0);
      document.querySelector('[role=status]').textContent = 'In your bag: ' + count;
      const lines = items.map((dish) => dish.product_id + 'x' + dish.quantity);
      const order_id = ['order', Math.random().toString(36).slice(2, 8), ...lines].join('-');
      tell({ id: 'mealme-unfinished-order-created', order_id, items });
    };
  });
  document.querySelector('#checkout').onclick = () => tell({ id: 'mealme-special-checkout-click' });
</script>`;
