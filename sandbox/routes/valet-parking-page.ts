/*
 * Serves the web pages on which a visitor, known only by the ticket number in the path, pays for
 * the parking and then asks for the car. Paying stores the fee and tip on the car; asking runs the
 * garage's "request" step. Both tell the building's valets and lead back to the ticket's page,
 * which draws its forms from the car's current state.
 */
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import type { DemoVehicle } from '../data/valet-parking.ts';
import { dollars } from '../payments.ts';
import { refuse } from '../server.ts';
import type { World } from '../world.ts';
import type { Garage } from './valet-parking-garage.ts';
import { page } from './webApp.ts';

/**
 * These are both the choices in the form and the only tips a payment accepts.
 */
const TIPS = [0, 300, 500];

/** Where a visitor pays for the parking and asks for the car. */
export function parkingPages(world: World, garage: Garage) {
  const routes = new Hono();
  const find = (c: Context) => {
    // A car that was never checked in has an empty ticket number and is skipped. Each check-in
    // replaces the number, so the link of an earlier stay leads to 404.
    const vehicle = garage.vehicles.find(
      ({ ticketNumber }) => ticketNumber && ticketNumber === c.req.param('ticket'),
    );
    if (!vehicle) throw refuse(404, 'There is no such ticket.');
    return vehicle;
  };

  const tellValets = ({ buildingId, licensePlate }: DemoVehicle, title: string) =>
    world.push.notify(`valetsBuilding${buildingId}`, { isValet: 'true' }, title, licensePlate);

  // Only digits match here; other paths fall through to the page at the end that asks for the
  // ticket.
  routes.get('/:ticket{[0-9]+}', (c) => {
    const vehicle = find(c);
    const { licensePlate, status, paid } = vehicle;
    return c.html(
      page(
        'Parking',
        html`<h1>${licensePlate}</h1>
          <p>Ticket ${vehicle.ticketNumber}, ${status.replace('-', ' ')}</p>
          ${
            paid || status === 'checked-out'
              ? html`<p>Thank you, this is paid.</p>`
              : html`<form method="post" action="/sandbox/parking/${vehicle.ticketNumber}/pay">
                  <p>Parking: <b>${dollars(garage.feeOf(vehicle))}</b></p>
                  <p>
                    <label>
                      Tip
                      <select name="tip">
                        ${TIPS.map((tip) => html`<option value="${tip}">${dollars(tip)}</option>`)}
                      </select>
                    </label>
                  </p>
                  <button>Pay</button>
                </form>`
          }
          ${
            paid && status === 'checked-in'
              ? html`<form method="post" action="/sandbox/parking/${vehicle.ticketNumber}/request">
                  <button>Bring my car</button>
                </form>`
              : ''
          }`,
      ),
    );
  });

  routes.post('/:ticket{[0-9]+}/pay', async (c) => {
    const vehicle = find(c);
    const tip = Number((await c.req.parseBody()).tip);
    if (!vehicle.paid) {
      // The fee is fixed at the moment of payment, so a longer stay afterwards does not raise it.
      // A tip outside the list, such as 450, or a missing one counts as 0.
      const serviceFee = garage.feeOf(vehicle);
      Object.assign(vehicle, { serviceFee, tip: TIPS.includes(tip) ? tip : 0, paid: true });
      tellValets(vehicle, 'Parking paid');
    }
    // With 303 the browser fetches the page by GET, so reloading it does not send the payment
    // again.
    return c.redirect(`/sandbox/parking/${vehicle.ticketNumber}`, 303);
  });

  routes.post('/:ticket{[0-9]+}/request', (c) => {
    const vehicle = find(c);
    // A second press finds the car already requested and just returns to the page, where step
    // would answer 409.
    if (vehicle.status === 'checked-in') {
      garage.step(vehicle, 'request');
      tellValets(vehicle, 'Vehicle requested');
    }
    return c.redirect(`/sandbox/parking/${vehicle.ticketNumber}`, 303);
  });

  // The links name the ticket behind a "#", which no server gets to see.
  routes.get('/*', (c) =>
    c.html(
      page(
        'Parking',
        html`<h1>Parking</h1>
          <p>Which ticket do you have?</p>
          <script>
            const ticket = location.hash.split('/').pop();
            if (/^\\d+$/.test(ticket)) location.replace('/sandbox/parking/' + ticket);
          </script>`,
      ),
    ),
  );

  return routes;
}
