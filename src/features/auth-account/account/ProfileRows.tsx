import { shallowEqual } from 'react-redux';
import { ListItem } from '@/components/lists/ListItem';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import type { UserRole } from '@/core/session/records';
import {
  selectPopulatedBuilding,
  selectProfileData,
  selectUserData,
  selectUserRole,
} from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { PHONE_MASK } from '@/core/utils/phone';
import { nameOf } from '@/core/utils/text';

const RESIDENT: UserRole[] = ['Client'];
const RESIDENT_AND_MANAGERS: UserRole[] = ['Client', 'PropertyManager', 'ShiftManager'];
const ALL_WHO_CAN_SAVE: UserRole[] = [...RESIDENT_AND_MANAGERS, 'Staff'];

type Props = {
  navigation: ScreenProps<'Profile'>['navigation'];
  /** The building has the names of its residents changed by its administrator. */
  onNameRestricted: () => void;
};

/** Everybody sees the same rows. The role decides which of them lead somewhere. */
export function ProfileRows({ navigation, onNameRestricted }: Props) {
  const profile = useAppSelector(selectProfileData, shallowEqual);
  const role = useAppSelector(selectUserRole);
  const isHoa = useAppSelector(selectPopulatedBuilding)?.isHoa;
  const householdMembers = useAppSelector(selectUserData)?.householdMembers ?? [];
  const { firstName, lastName, email, apartment } = profile;
  const phone = PHONE_MASK.resolve(profile.phone || '');

  const forRoles = (roles: UserRole[], open: () => void) =>
    role && roles.includes(role) ? open : undefined;

  return (
    <>
      <ListItem
        label="Name"
        text={nameOf(profile)}
        onPress={forRoles(RESIDENT, () =>
          profile.nameChangeRestricted
            ? onNameRestricted()
            : navigation.navigate(SCREEN_NAMES.APP_CHANGE_NAME, { firstName, lastName }),
        )}
      />
      <ListItem label="Email" text={email} />
      <ListItem
        label="Phone number"
        text={phone || 'Not provided'}
        onPress={forRoles(ALL_WHO_CAN_SAVE, () =>
          navigation.navigate(SCREEN_NAMES.APP_CHANGE_PHONE, { phone }),
        )}
      />
      <ListItem
        label="Password"
        text="******"
        onPress={forRoles(RESIDENT, () =>
          navigation.navigate(SCREEN_NAMES.APP_CHANGE_PASSWORD, { email }),
        )}
      />
      {!isHoa && (
        <ListItem
          label="Address"
          text={apartment ? `Apartment #${apartment}` : 'Not provided'}
          onPress={forRoles(RESIDENT, () =>
            navigation.navigate(SCREEN_NAMES.APP_CHANGE_ADDRESS, { apartment }),
          )}
        />
      )}
      {isHoa && householdMembers.length > 0 && (
        <ListItem
          text="Household Members"
          onPress={forRoles(RESIDENT, () =>
            navigation.navigate(SCREEN_NAMES.APP_HOUSEHOLD_MEMBERS, { householdMembers }),
          )}
        />
      )}
      <ListItem
        text="Billing details"
        onPress={forRoles(RESIDENT, () => navigation.navigate(SCREEN_NAMES.APP_BILLING_DETAILS))}
      />
      <ListItem
        text="Notifications settings"
        onPress={forRoles(RESIDENT_AND_MANAGERS, () =>
          navigation.navigate(SCREEN_NAMES.NOTIFICATIONS_SETTINGS),
        )}
      />
    </>
  );
}
