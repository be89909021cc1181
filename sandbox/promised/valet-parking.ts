/*
 * Maps each valet and parking request, keyed by HTTP method and path pattern, to a space-separated
 * list of field names, with a nested object where a field has fields of its own.
 */
import type { Promised } from './promised.ts';

/** Of the resident whose car it is, nothing stands in a visitor's. */
const VEHICLE =
  'id phone visitorName licensePlate color make model status ticketId ticketNumber ticketPhotos ' +
  'startDate endDate paid serviceFee tip residentName residentUnit keyTag photo clientId clientName ' +
  'apartment';

/**
 * Shared by the resident's and the guest's vehicle routes, so a change here alters both.
 */
const PARKED = 'vehicleId licensePlate color make model status';

/**
 * Three vehicle routes share one list, so a field added to it counts for reading, creating and
 * changing alike.
 */
export const valetParking: Promised = {
  'GET /valet/vehicle': VEHICLE,
  'POST /valet/vehicle/': VEHICLE,
  'PUT /valet/vehicle/:id': VEHICLE,
  'POST /valet/vehicle/:id/:action': '',
  'PUT /valet/ticket/:id/key-tag': '',
  'POST /valet/ticket/:id/photos': '',
  'GET /valet/settings': [
    'paymentRequired freeForResidents',
    { pricing: 'duration price enabled' },
  ],
  'GET /parking-balance': 'balance',
  'POST /parking-balance/payment': '',
  'GET /parking-balance/logs': 'initiator amount checkin checkout duration',
  'PUT /parking-balance/sharing': '',
  'GET /parking/my-vehicles': PARKED,
  'GET /parking/guest-vehicles/:guestId': PARKED,
  'POST /parking/vehicle': '',
};
