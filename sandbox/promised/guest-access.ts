/*
 * Describes the answers about guests and guest passes. A guest is one flat record, while passes
 * and their history nest people under clients and household members.
 */
import type { Promised, Shape } from './promised.ts';

/**
 * The space before each closing quote matters: without it "periodicity" and "monthlyPermission"
 * would join into one name, and both fields would drop out of the answers.
 */
const GUEST =
  'id name email phone company type notes avatar mode startTime endTime periodicity ' +
  'monthlyPermission keyAccess banned parkingBalanceSharing';

const NAME = 'firstName lastName avatar';

const MEMBER: Shape = ['id', { user: NAME }];

/**
 * Patterns fit only calls with as many parts, so "GET /guest-pass/:userId" can't catch the longer
 * check-in history.
 */
export const guestAccess: Promised = {
  'GET /client/guests': GUEST,
  'POST /client/guest': GUEST,
  'PUT /client/guest/:id': GUEST,
  'GET /guest-pass/:userId': 'id totalPasses usedPasses',
  'GET /guest-pass/checkin/history': [
    'total',
    {
      history: [
        'id userCode guestCount createdAt',
        { client: NAME, householdMembers: ['', { clientId: 'id' }] },
      ],
    },
  ],
  'GET /guest-pass/:code/details': [
    'id totalPasses usedPasses',
    { client: ['id phone apartment', { user: NAME }], clients: MEMBER },
  ],
  'GET /guest-pass/visit/:id/logs': [
    'action createdAt visitId',
    { initiator: 'firstName lastName' },
  ],
  'POST /guest-pass/:clientId/checkIn': '',
  'PUT /guest-pass/visit/:id': '',
};
