/*
 * Describes signing in and the person's own record. The field lists build on each other: a
 * person's own building keeps all that a served one does and more, and each role's record has the
 * same shape.
 */
import type { Promised, Shape } from './promised.ts';

/** One that staff and managers serve. Its requests go to the system that it has an id in. */
const SERVED_BUILDING =
  'id name timezone salesforcePropertyId realPagePropertyId entrataPropertyId yardiPropertyId ' +
  'yardiManagementId resmanPropertyId resmanAccountId resmanManagementId';

/** The own building as it lies in the person's record. */
const OWN_BUILDING =
  `${SERVED_BUILDING} image isHoa verifyPhoneNumber payRentLink rentAvailable iosAppStoreLink ` +
  'avatarChangeRestricted nameChangeRestricted city state postalCode phone email ' +
  'maintenanceRequestLink keylessAccessAvailable';

/**
 * The single building and the list of served ones differ in depth, so a field added only to the
 * own building won't appear in the list.
 */
const PERSON: Shape = [
  'id phone phoneVerified zipCode apartment street householdMembers openpathId dormakabaCustomerId ' +
    'remoteLockId salesforceId realPageId entrataId entrataPropertyId yardiId resmanId',
  {
    user: 'id role firstName lastName email avatar',
    buildingId: OWN_BUILDING,
    buildingIds: SERVED_BUILDING,
  },
];

/**
 * Each role yields two calls, and case counts: "propertyManager" is read at "GET /propertymanager"
 * but saved at "PUT /propertyManager/:id". A new role here gets both.
 */
const ROLES = ['client', 'staff', 'propertyManager', 'shiftManager', 'valet', 'trainer'];

export const session: Promised = {
  ...Object.fromEntries(
    ROLES.flatMap((role) => [
      [`GET /${role.toLowerCase()}`, PERSON],
      [`PUT /${role}/:id`, PERSON],
    ]),
  ),
  'POST /session': 'token role',
  'POST /user/status': 'isNotFound isDeactivated',
  'POST /client': ['', { buildingId: 'manualApproval' }],
  'GET /client/:id/mails':
    'disable_packages disable_chat_notifications disable_check_ins disable_chat_sms ' +
    'disable_mass_sms disable_email_reservations',
  'POST /client/guest/verify': ['token', { data: 'street zipCode apartment' }],
  'GET /client/guest/keys': 'BinaryData',
};
