import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import type { GuestPassDetailsData, GuestPassVisit } from '../records';
import { ActivityLogs } from './ActivityLogs';
import { GuestPassCounter } from './GuestPassCounter';
import { HouseHoldMember } from './HouseHoldMember';
import { ResidentInfo } from './ResidentInfo';
import { useGuestPassDetails } from './useGuestPassDetails';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The pass that the code has led to; with a visit, that is corrected, else a new one begins. */
    PassDetails: { detailsData: GuestPassDetailsData; code: string; visit?: GuestPassVisit };
  }
}

/** Checks a resident in with whoever comes along, or corrects a past check-in. */
export function GuestPassDetails(screen: ScreenProps<'PassDetails'>) {
  const { visit } = screen.route.params;
  const { detailsData, availablePasses, isLocked, isSubmitting, ...party } =
    useGuestPassDetails(screen);

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          disabled={!party.canSubmit}
          loading={isSubmitting}
          onPress={party.submit}
        >
          {visit ? 'Save Changes' : 'Check in'}
        </Button>
      }
    >
      <Text size="large">
        <Text size="title" style={styles.count}>
          {availablePasses}/{detailsData.totalPasses}
        </Text>{' '}
        guest passes available
      </Text>
      {isLocked && (
        <Button bordered onPress={party.edit} style={styles.edit}>
          <PencilSimpleIcon size={20} color={COLOR_PRIMARY} />
          Edit
        </Button>
      )}
      <ResidentInfo {...detailsData.client} />
      {detailsData.clients.length > 0 && (
        <View>
          <Text size="heading" accessibilityRole="header">
            Household Members
          </Text>
          {detailsData.clients.map((member) => (
            <HouseHoldMember
              key={member.id}
              item={member}
              isSelected={party.members.includes(member.id)}
              isDisabled={isLocked || isSubmitting}
              toggleSelection={party.toggleMember}
            />
          ))}
        </View>
      )}
      <View style={styles.guests}>
        <Text size="body">Guest Passes to redeem</Text>
        <GuestPassCounter
          pass={party.guestCount}
          isDisabled={isLocked || isSubmitting}
          maxValue={party.maxGuests}
          setPass={party.setGuestCount}
        />
      </View>
      {visit && <ActivityLogs visitId={visit.id} />}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.large, paddingVertical: 15 },
  count: { fontWeight: 'bold' },
  edit: { gap: SPACE.small },
  guests: { gap: SPACE.small },
});
