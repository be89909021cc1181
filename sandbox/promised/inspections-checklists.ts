/*
 * Describes checklists and inspections, which share the same rooms and room items. The shapes
 * build on each other: items go into rooms, rooms into both kinds of record, and the listed form
 * of an inspection extends the whole one.
 */
import type { Promised, Shape } from './promised.ts';

const ITEM: Shape = [
  'id name description isCheckedByUser requirePhoto requireRating rating images hasIssue notes ' +
    'revisionRequested',
  { questions: 'id question answer' },
];
const ROOM: Shape = ['id name isCheckedByUser revisionRequested', { roomItems: ITEM }];

const INPUT =
  'id inputType taskLabel isRequired answers options textInfo formMaxEntries formActionLabel';
/**
 * A separate record so that it can be spread into an input and also serve as the nested shape of
 * its form items.
 */
const PROVIDERS: Record<string, Shape> = {
  providersInfo: 'name logo phoneNumber siteUrl description',
};
/**
 * Form items are cut like inputs, but a further "formItems" inside them is only a field name, so
 * whatever lies at that second level is kept whole.
 */
const CHECKLIST: Shape = [
  'id name type status dueDate publicGridUrl revisionRequestNote isGuided signatures ' +
    'signatureRequired approvalRequired customButtonEnabled customButtonText customButtonUrl ' +
    'instructions attachment',
  {
    resident: 'apartment street',
    rooms: ROOM,
    inputs: [INPUT, { ...PROVIDERS, formItems: [`${INPUT} formItems`, PROVIDERS] }],
  },
];

const INSPECTION =
  'id name status date buildingId locationType locationValue description attachments guided ' +
  'noteRequired photosRequired';
const WHOLE: Shape = [INSPECTION, { assignees: 'id firstName lastName', rooms: ROOM }];
/**
 * Index 1 is the nested part of the pair, so the whole shape must stay a pair and not become a
 * plain string.
 */
const LISTED: Shape = [INSPECTION, { ...WHOLE[1], building: 'id name' }];
const PERSON: Shape = ['', { user: 'id firstName lastName' }];

/**
 * "scheduled" and "template" have to come before "GET /inspection/:id", which fits them as well
 * and would drop their "data".
 */
export const inspectionsChecklists: Promised = {
  'GET /checklist-assigned': ['', { checklists: CHECKLIST }],
  'PUT /checklist-assigned/:id': CHECKLIST,
  'POST /checklist-assigned/attachment': 'filename',
  'GET /inspection/scheduled': ['', { data: LISTED }],
  'GET /inspection/template': ['', { data: 'id name buildingId' }],
  'GET /inspection/:id': WHOLE,
  'PUT /inspection/scheduled/:id': WHOLE,
  'POST /inspection/scheduled/:id/start': 'id status',
  'POST /inspection/scheduled/:id/fill-out': WHOLE,
  'GET /unit': ['', { data: 'unit' }],
  'GET /building/:id/propertyManager': PERSON,
  'GET /building/:id/shiftManager': PERSON,
};
