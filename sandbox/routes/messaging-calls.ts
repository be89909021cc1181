/*
 * Registers the chat, inbox, writing-help and call routes on one Hono router per world. Each
 * handler first settles who is asking, mostly through personWithRole with the roles it admits,
 * then validates the body where a schema exists, and hands the work to world.messaging or the
 * account list. Failures are thrown as the result of refuse, so nothing after them runs. The one
 * piece of state held here is the count of writing suggestions per account; it lives as long as
 * the router does.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { DemoAccount } from '../data/accounts.ts';
import { SUGGESTIONS_A_DAY } from '../data/messaging-calls.ts';
import {
  belongsTo,
  bodyOf,
  buildingOf,
  peopleOf,
  personOf,
  personWithRole,
  refuse,
  roleRecordOf,
  type Routes,
} from '../server.ts';

/**
 * The literal types matter: the names are spread into personWithRole and also passed singly to
 * peopleOf. Handlers open to residents add 'Client' beside them.
 */
const TEAM = ['Staff', 'PropertyManager', 'ShiftManager'] as const;

/**
 * requestId may be left out or null, while a teamType outside the five values fails the parse and
 * ends in a 422.
 */
const joining = z.object({
  teamType: z.enum(['PMT', 'FDC', 'MT', 'MTRQ', 'CUST']),
  conversationUserId: z.number(),
  requestId: z.number().nullish(),
});
/**
 * Trimming happens before the length check, so a message of blanks becomes empty and is refused,
 * and what gets sent has no outer spaces.
 */
const sms = z.object({
  message: z.string().trim().min(1),
  conversation: z.string(),
  resendMessageSid: z.string().optional(),
});
/**
 * Only inputText must hold something; an empty instruction passes and takes the greeting branch of
 * rewrite.
 */
const writing = z.object({ inputText: z.string().trim().min(1), instruction: z.string() });

/** As the chats name and picture people. */
const contactOf = ({ id, role, firstName, lastName, email, avatar, record }: DemoAccount) => {
  // An account and its role record have separate ids. The record's id is renamed here so that it
  // can travel beside the account's id without overwriting it.
  const { id: clientId, buildingId, phone, street, apartment } = record;
  // For anyone but a resident the spread adds nothing, so these three keys are absent instead of
  // undefined.
  const resident = role === 'Client' ? { clientId, street, apartment } : {};
  return { id, role, firstName, lastName, email, avatar, phone, buildingId, ...resident };
};

/** Stands in for a writer: it shows that the instruction has arrived. */
const rewrite = (text: string, instruction: string) =>
  /short|condense/i.test(instruction)
    ? `${text.split(/[.!?]/)[0]}.`
    : `Hello! ${text.charAt(0).toUpperCase()}${text.slice(1)} Please let us know if you need anything else.`;

export const messagingCallsRoutes: Routes = (world) => {
  const routes = new Hono();
  const { messaging } = world;
  /** Suggestions that each person has had today. */
  const suggestions = new Map<DemoAccount, number>();

  // Conversations

  routes.get('/twilio-chat/token', (c) =>
    c.json({ token: messaging.chatTokens.issue(personWithRole(world, c, ...TEAM, 'Client')) }),
  );

  routes.post('/twilio-chat/create-or-join-conversation', async (c) => {
    const person = personWithRole(world, c, ...TEAM, 'Client');
    const { data, success } = joining.safeParse(await bodyOf(c));
    if (!success) throw refuse(422, 'This conversation cannot be opened.');
    // Only the picked fields leave the server; the messages are cut down to the last one.
    const { sid, friendlyName, dateCreated, dateUpdated, messages } = messaging.join(person, data);
    // In a conversation without messages this is undefined, and JSON then drops the key from the
    // answer.
    const lastMessage = messages.at(-1);
    return c.json({ sid, friendlyName, dateCreated, dateUpdated, lastMessage });
  });

  routes.post('/twilio-chat/send-sms', async (c) => {
    // Narrower than the other chat routes: managers of either kind are not admitted here.
    const person = personWithRole(world, c, 'Staff');
    const { data, success } = sms.safeParse(await bodyOf(c));
    if (!success) throw refuse(422, 'This message cannot be sent.');
    messaging.sendSms(person, data.conversation, data.message, data.resendMessageSid);
    return c.json({});
  });

  routes.delete('/twilio-chat/escalation/:sid', (c) => {
    messaging.deescalate(personWithRole(world, c, ...TEAM), c.req.param('sid'));
    return c.json({});
  });

  // People and inboxes

  routes.get('/twilio-chat/contacts', (c) => {
    const person = personWithRole(world, c, ...TEAM, 'Client');
    // People come grouped in the order of TEAM, and only from the building in the caller's own
    // record.
    const team = TEAM.flatMap((role) => peopleOf(world, person.record.buildingId, role));
    return c.json(team.map(contactOf));
  });

  routes.get('/management', (c) => {
    const { buildingId } = personWithRole(world, c, ...TEAM, 'Client').record;
    const managers = peopleOf(world, buildingId, 'PropertyManager');
    return c.json(managers.map((one) => roleRecordOf(world, one)));
  });

  routes.post('/client/multipleids', async (c) => {
    const person = personWithRole(world, c, ...TEAM, 'Client');
    // The ids come as one text parted by a comma and a space: '12, 15' gives [12, 15]. With
    // '12,15' the split finds no separator, Number yields NaN, and nobody matches.
    const ids = String((await bodyOf(c)).ids)
      .split(', ')
      .map(Number);
    // Filtering the accounts instead of mapping the ids means that unknown ids vanish silently,
    // repeated ids give one contact, and the order is that of the accounts. A resident can get
    // only themselves; team members also get people of the buildings that belongsTo accepts for
    // them.
    const found = world.accounts.filter(
      (one) =>
        ids.includes(one.id) &&
        (one === person || (person.role !== 'Client' && belongsTo(person, one.record.buildingId))),
    );
    return c.json(found.map(contactOf));
  });

  routes.get('/chat-inbox', (c) => {
    const buildingId = buildingOf(personWithRole(world, c, ...TEAM), c.req.query('buildingId'));
    // A building without an entry gets an empty list, not an error.
    return c.json({ inboxes: messaging.inboxes[buildingId]?.inboxes ?? [] });
  });

  routes.get('/chat-inbox/custom', (c) => {
    const buildingId = buildingOf(personOf(world, c), c.req.query('buildingId'));
    return c.json({ inbox: messaging.inboxes[buildingId]?.custom });
  });

  routes.post('/ai/writer', async (c) => {
    const person = personWithRole(world, c, ...TEAM);
    const { data, success } = writing.safeParse(await bodyOf(c));
    if (!success) throw refuse(422, 'There is nothing to improve yet.');
    // This is the count before the present request. With a limit of 3 and one used, 2 is stored
    // and 3 - 1 - 1 = 1 is reported as left.
    const used = suggestions.get(person) ?? 0;
    // Checked after the parse and before the count is raised, so neither an invalid nor a refused
    // request uses up a suggestion.
    if (used >= SUGGESTIONS_A_DAY) throw refuse(409, 'You have used all suggestions of today.');
    suggestions.set(person, used + 1);
    return c.json({
      updated: rewrite(data.inputText, data.instruction),
      suggestionsLeft: SUGGESTIONS_A_DAY - used - 1,
    });
  });

  // Calls

  routes.get('/twilio-voice/maintenance-token', (c) =>
    c.json({ token: messaging.lineTokens.issue(personWithRole(world, c, ...TEAM)) }),
  );

  routes.get('/twilio-voice/recent-calls', (c) => {
    const { buildingId } = personWithRole(world, c, ...TEAM).record;
    // Query values are texts but the defaults are numbers, which is why both pass through Number
    // below. A skip of 15 with the default limit returns the calls at positions 15 to 29.
    const { skip = 0, limit = 15, status } = c.req.query();
    const calls = messaging.calls.list(buildingId, status);
    return c.json(calls.slice(Number(skip), Number(skip) + Number(limit)));
  });

  routes.get('/twilio-voice/transcription/:sid', (c) => {
    const person = personWithRole(world, c, ...TEAM);
    const found = messaging.conversations.findMessage(c.req.param('sid'));
    if (!found) throw refuse(404, 'There is no transcript.');
    // Runs before the answer is built, so if opening the conversation for this account throws, the
    // transcript is not sent.
    messaging.conversations.openFor(String(person.id), found.conversation.sid);
    // A message that exists but has no transcription answers with an empty text; the 404 is kept
    // for an unknown sid.
    return c.json(found.message.attributes.transcription ?? '');
  });

  return routes;
};
