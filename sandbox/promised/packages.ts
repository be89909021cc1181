/*
 * Describes packages, their settings and the residents they go to. A package keeps the same flat
 * fields in lists and in single answers.
 */
import type { Promised, Shape } from './promised.ts';

const PACKAGE =
  'id clientId buildingId status carrier trackingNumber barcode location perishable comment image ' +
  'checkinAt checkoutAt deliveryDate deliveryHours deliveryHoursEnd deliveryType failedDeliveryDate ' +
  'deliveryImage signature accessCode residentName residentUnit residentAvatar residentPhone ' +
  'residentEmail inHouse';

/**
 * A building given as an id stays as it is; given as a record, it is cut to its id and name.
 */
const RESIDENT: Shape = [
  'id phone apartment inHouse',
  { user: 'firstName lastName email avatar', buildingId: 'id name' },
];

/**
 * Fixed paths such as "PUT /packages/sign-out" stand above "PUT /packages/:id", which would
 * otherwise answer them with a package's shape. Residents need two lines because a call with a
 * search has one part more.
 */
export const packages: Promised = {
  'GET /packages/': ['', { packages: PACKAGE }],
  'POST /packages': PACKAGE,
  'PUT /packages/request': PACKAGE,
  'PUT /packages/sign-out': '',
  'PUT /packages/reschedule': '',
  'PUT /packages/mark-received': '',
  'PUT /packages/client-settings': '',
  'PUT /packages/:id': PACKAGE,
  'DELETE /packages': '',
  'GET /packages/settings': [
    'deliverySlotLength d2dMode allowQuickScan trackingNumberRequired allowASAP',
    {
      locations: 'name',
      businessHours: 'name startTime endTime',
      packageRooms: 'id name url',
    },
  ],
  'GET /packages/client-settings':
    'vacationStartDate vacationEndDate vacationNote ASAPDelivery ASAPsignature',
  'GET /packages/delivery-availability': 'deliveryHours isFullyBooked',
  'POST /package-room/code': 'code',
  'POST /package-room/code-by-employee': 'code',
  'GET /client/:skip/:limit/:a/:b': RESIDENT,
  'GET /client/:skip/:limit/:a/:b/:search': RESIDENT,
};
