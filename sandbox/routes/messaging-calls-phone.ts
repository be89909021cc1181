/*
 * Plays the resident's side of calls and text messages, so that the app can be tried without a
 * real telephone. One route serves the page, one reports the state of a resident's telephone, and
 * one carries out a named action and answers with the state after it. Calls, conversations and the
 * set of switched-off telephones are those of `world.messaging`, so what happens here acts on the
 * same data that the other messaging routes use.
 */
import { Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { bodyOf, peopleOf, refuse, type Routes } from '../server.ts';
import { phonePage } from './messaging-calls-phonePage.ts';

/** The residents' telephone, for a person or a test: calls, voicemail and text messages. */
export const phoneRoutes: Routes = (world) => {
  const routes = new Hono();
  const { messaging } = world;
  const { calls, conversations, switchedOff } = messaging;
  const { lines } = calls;

  // Gathers the SMS of all the resident's conversations and leaves out those that failed. They are
  // put in order of time after merging, because each conversation brings its own run of messages.
  const textsOf = ({ id }: DemoAccount) =>
    conversations
      .listOf(String(id))
      .flatMap(({ messages }) => messages)
      .filter(({ attributes }) => attributes.isSMS && attributes.status !== 'error')
      .sort((a, b) => a.dateCreated.localeCompare(b.dateCreated))
      .map(({ author, body }) => ({ isOwn: author === String(id), text: body }));

  const stateOf = (resident: DemoAccount) => {
    const call = lines.callOf(resident);
    return {
      call: call && { state: call.state, direction: call.direction },
      hearsTone: calls.canSpeak(resident),
      isOff: switchedOff.has(resident),
      texts: textsOf(resident),
    };
  };

  // The keys are the last part of the address that the page posts to, so renaming one breaks its
  // button.
  const actions: Record<string, (resident: DemoAccount, text: string) => unknown> = {
    call: (resident) => lines.start(resident),
    answer: (resident) => lines.answer(lines.callOf(resident)?.id),
    hangUp: (resident) => lines.end(lines.callOf(resident)?.id),
    speak: (resident, text) => calls.leaveVoicemail(resident, text.trim()),
    // Resident 12 writes into the conversation `12_MT`. Without `isSMS` the message would not show
    // up in `textsOf`.
    text: (resident, text) =>
      messaging.enter({
        name: `${resident.id}_MT`,
        author: String(resident.id),
        text,
        attributes: { isSMS: true },
      }),
    switchOff: (resident) => switchedOff.add(resident),
    switchOn: (resident) => switchedOff.delete(resident),
  };

  routes.get('/', (c) => c.html(phonePage(peopleOf(world, 1))));

  routes.get('/:resident{[0-9]+}', (c) =>
    c.json(stateOf(messaging.person(c.req.param('resident')))),
  );

  routes.post('/:resident{[0-9]+}/:action', async (c) => {
    const { resident, action } = c.req.param();
    // Asks for own keys, since a plain lookup would also find inherited ones such as `toString`.
    if (!Object.hasOwn(actions, action)) throw refuse(404, 'The telephone cannot do this.');
    const { text = '' } = await bodyOf(c);
    const person = messaging.person(resident);
    actions[action](person, String(text));
    // Read after the action, so the page can draw the outcome without waiting for its next look.
    return c.json(stateOf(person));
  });

  return routes;
};
