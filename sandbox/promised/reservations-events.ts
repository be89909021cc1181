/*
 * Describes events, amenities and reservations. A reservation holds an amenity, and the amenity
 * shape is exported because the home page shows the same records in a widget.
 */
import type { Promised, Shape } from './promised.ts';

/**
 * Put inside longer field strings, so it must stay a plain list of names with single spaces
 * between them.
 */
const NAME = 'firstName lastName';

const EVENT: Shape = [
  'id name date duration place description image file cost capacity taken freeSpots guestCount ' +
    'guestsAllowed guestsAmount collectGuestsInfo householdMembersAllowed hideAttendees signUpLink ' +
    'signed canceled',
  {
    type: 'name icon color',
    buildingInfo: 'timezone signUpLink',
    // Or only its id.
    buildingId: 'id name',
    trainerId: NAME,
    clients: ['id participation', { user: `${NAME} avatar` }],
    guests: `id clientId participation ${NAME}`,
  },
];

/**
 * Fields without a nested shape, such as "daysAvailable", are kept whole. The unavailable slots
 * are one record with two lists, and both are cut to a date and times.
 */
export const AMENITY: Shape = [
  'id name image description agreement regulation hidden multiDayBooking isPaid price extraFee ' +
    'extraFeeName timeInterval minTime maxTime availableEndTime capacity weeklyLimiter ' +
    'isSignatureRequired daysAvailable startDate endDate bookingWindow noticeRequired minimumDays ' +
    'maxConsecutiveDays checkInTime checkOutTime',
  {
    questions: 'id question isRequired',
    unavailableSlots: ['', { regular: 'date startTime endTime', weekly: 'date startTime endTime' }],
    multidaySlots: 'startDate price repeats weekdays',
    managerialBooking: 'startDate endDate',
  },
];

const RESERVATION: Shape = [
  'id date startTime endTime endDate approved cancelled cancelledBy refunded chargeAmount',
  { amenityId: AMENITY },
];

/**
 * "GET /training/12/attendees" also fits the line with a start and an end, so it must come first;
 * as an event it would lose its attendees. A new booking reuses the field names of a reservation
 * but cuts the amenity to its id: { message, id: 5, amenityId: { id: 7, name: "Gym" } } loses only
 * the name.
 */
export const reservationsEvents: Promised = {
  'GET /training/:id/attendees': [
    'taken checkedIn',
    {
      attendees: [
        'id participation isRemoved',
        {
          user: `${NAME} avatar`,
          guests: `id email phone participation isRemoved ${NAME}`,
        },
      ],
    },
  ],
  'GET /training/:start/:end': EVENT,
  'GET /training-for-building/:start/:end/:code': EVENT,
  'PUT /checkIn/:id': '',
  'PUT /training/:id': '',
  'PUT /training/:id/:flag': '',
  'DELETE /training/:id/:flag': '',
  'DELETE /training/removeclient/:id/:clientId': '',
  'DELETE /training/removeguest/:id/:guestId': '',

  'GET /amenity': AMENITY,
  'GET /amenity/:id/availability/:day': 'startTime reservations',
  'POST /amenity/:id/reservation': [`message ${RESERVATION[0]}`, { amenityId: 'id' }],
  'GET /reservation': RESERVATION,
  'GET /reservation/multiday/amenity/:id/:now': 'date endDate',
  'POST /reservation/:id/cancel': RESERVATION,
  'GET /reward/reservation/:code': 'amount',
};
