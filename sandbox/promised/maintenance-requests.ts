/*
 * Gives the shapes of maintenance requests, their notes and activity, and the option lists that
 * different property systems offer for filing one. Calls for requests share one broad shape,
 * whichever system answers, while each system's config has a shape after its own field names.
 * Several patterns overlap, so the order of the table decides some answers.
 */
import type { Promised, Shape } from './promised.ts';

/** A request, for the staff a work order. All but its id may be missing. */
const REQUEST: Shape = [
  'id status emergency priority createdAt typeOfWorkOrder category subcategory problem issue ' +
    'issueLocation locationType commonArea location maintenanceIssueLocation description ' +
    'briefDescription shortDescription entryNote bestTimesToPerform covid flu enterPermission pets ' +
    'clientTimeframePreference unit yardiPropertyId scheduledDate startRepairDate completedDate ' +
    'beforeRepairPhotos jobSummaryMessage jobSummaryPhotos cancellationReason photos',
  {
    buildingId: 'id name',
    clientId: 'id userId firstName lastName avatar phone email apartment yardiPropertyId',
    assignee: ['id', { user: 'firstName lastName avatar' }],
    attachments: 'Id url',
    comments: 'id author message createdAt',
  },
];

/** An entry of Entrata's lists. */
const ENTRY: Shape = [
  '',
  {
    '@attributes': 'Id Name Type CategoryId',
    locations: ['', { location: ['', { '@attributes': 'Id' }] }],
  },
];

/**
 * Two orders matter. "GET /v2/maintenance/emergency" must precede the ":id" line, or its answer
 * would keep all the fields of a request instead of just the id. The staff availability line must
 * precede the staff search: "GET /staff/5/availability/2030/3" fits both, and the search shape
 * would drop the times. A trailing slash counts as an empty part, so "GET /yardi/property-id/"
 * doesn't fit a call without it. A placeholder takes an empty part too, so a search that ends in a
 * slash is still found.
 */
export const maintenanceRequests: Promised = {
  'GET /v2/maintenance': REQUEST,
  'POST /v2/maintenance': REQUEST,
  'POST /v2/maintenance/filter': [
    'pendingCount scheduledCount completedCount',
    { maintenanceRequests: REQUEST },
  ],
  'GET /v2/maintenance/emergency': 'id',
  'GET /v2/maintenance/:id': REQUEST,
  'PUT /v2/maintenance/:id': REQUEST,
  'GET /v2/maintenance/:id/note': 'id note photos author updatedAt',
  'GET /v2/maintenance/:id/activity': [
    'id maintenanceid variant createdAt',
    {
      additionalData:
        'author note cancellationReason newAssigneeName newScheduledDate oldScheduledDate newStatus',
    },
  ],
  'GET /salesforce/service-request': REQUEST,

  'GET /yardi/property-id/': 'buildingId yardiPropertyId',
  'GET /staff/:id/availability/:year/:month': 'time isAvailable',
  'GET /staff/:skip/:limit/:building/:search': ['', { assignees: 'id firstName lastName' }],
  'GET /client-maintenance/:skip/:limit/:building/:search': [
    '',
    { clients: 'id firstName lastName unitNo' },
  ],
  'GET /client-or-unit': 'clientId clientName unit entrataPropertyId',

  'GET /real-page/config': [
    '',
    {
      categories: ['', { data: 'catID catName' }],
      problems: ['', { data: 'pcID piID piItemName' }],
      issues: ['', { data: 'piID psID psDescription' }],
      locations: ['', { data: 'codeName codeDisplayName' }],
      commonAreas: ['', { data: 'CommonAreaID CommonAreaName' }],
    },
  ],
  'GET /entrata/config': [
    'filterByCategory filterByLocation',
    {
      categories: ['', { data: ENTRY }],
      problems: ['', { data: ENTRY }],
      locations: ['', { data: ENTRY }],
    },
  ],
  'GET /yardi/config': ['prioriries', { categories: 'Name SubCategory' }],
  'GET /salesforce/service-request/config': [
    'bestTimesToPerform',
    { categories: ['value', { areas: ['value', { problems: 'value' }] }] },
  ],
  'GET /v2/resman/config': [
    'areas priorities',
    { categories: 'name categoryId', locations: 'id name' },
  ],
};
