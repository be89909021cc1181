import type { Promised, Shape } from './promised.ts';

/** The own building as it lies in the person's record. */
const OWN_BUILDING =
  'id name image timezone isHoa verifyPhoneNumber payRentLink rentAvailable iosAppStoreLink ' +
  'avatarChangeRestricted nameChangeRestricted city state postalCode salesforcePropertyId ' +
  'realPagePropertyId entrataPropertyId yardiPropertyId resmanPropertyId resmanAccountId ' +
  'resmanManagementId';

const PERSON: Shape = [
  'id phone phoneVerified zipCode apartment street householdMembers openpathId dormakabaCustomerId ' +
    'remoteLockId salesforceId realPageId entrataId yardiId resmanId',
  {
    user: 'id role firstName lastName email avatar',
    buildingId: OWN_BUILDING,
    buildingIds: 'id name',
  },
];

export const session: Promised = Object.fromEntries(
  ['client', 'staff', 'propertyManager', 'shiftManager', 'valet', 'trainer'].flatMap((role) => [
    [`GET /${role}`, PERSON],
    [`PUT /${role}/:id`, PERSON],
  ]),
);
