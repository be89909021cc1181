/*
 * Covers chat contacts, conversations, inboxes, the writing helper and voice calls. Contacts share
 * one set of fields, and the rest have small shapes of their own.
 */
import type { Promised, Shape } from './promised.ts';

/**
 * Applied both to the outer record and to the "user" inside it: { id: 3, user: { id: 9, firstName:
 * "Ann" } } keeps both ids, while a contact without "user" is simply cut at the top level.
 */
const CONTACT =
  'id firstName lastName avatar email phone role buildingId clientId street apartment';
/** The person itself, or a record that holds it. */
const LISTED: Shape = [CONTACT, { user: CONTACT }];

export const messagingCalls: Promised = {
  'GET /twilio-chat/token': 'token',
  'GET /twilio-chat/contacts': LISTED,
  'GET /management': LISTED,
  'POST /client/multipleids': CONTACT,
  'POST /twilio-chat/create-or-join-conversation': [
    'sid friendlyName dateCreated dateUpdated',
    { lastMessage: 'dateCreated' },
  ],
  'POST /twilio-chat/send-sms': '',
  'DELETE /twilio-chat/escalation/:id': '',
  'GET /chat-inbox': [
    '',
    { inboxes: ['type name phone enableSMS recordCalls', { customReplies: 'id title message' }] },
  ],
  'GET /chat-inbox/custom': ['', { inbox: 'name' }],
  'GET /building/:id/staff': ['id', { user: 'id firstName lastName avatar' }],
  'POST /ai/writer': 'updated suggestionsLeft',
  'GET /twilio-voice/maintenance-token': 'token',
  'GET /twilio-voice/recent-calls':
    'createdAt clientId clientPhone clientName clientAvatar clientApartment displayStatus',
};
