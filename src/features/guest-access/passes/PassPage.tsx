import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import type { GuestPassDetailsData, Party } from '../records';
import { GuestPassCounter } from './GuestPassCounter';
import { HouseHoldMember } from './HouseHoldMember';
import { ResidentInfo } from './ResidentInfo';

type Props = {
  pass: GuestPassDetailsData;
  party: Party;
  setParty: (update: (party: Party) => Party) => void;
  /** How many guests are in already: they can stay. */
  guestsInside?: number;
  isLocked: boolean;
  /** Stands under the number of passes. */
  action?: ReactNode;
  footer: ReactNode;
  children?: ReactNode;
};

/** A household's pass, with who comes along. */
export function PassPage({ pass, party, setParty, guestsInside = 0, isLocked, ...page }: Props) {
  const available = pass.totalPasses - pass.usedPasses;
  const toggleMember = (id: number) =>
    setParty(({ householdMembersIds: ids, ...rest }) => ({
      ...rest,
      householdMembersIds: ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id],
    }));

  return (
    <FormPage contentStyle={styles.content} footer={page.footer}>
      <Text size="large">
        <Text size="title" style={styles.count}>
          {available}/{pass.totalPasses}
        </Text>{' '}
        guest passes available
      </Text>
      {page.action}
      <ResidentInfo {...pass.client} />
      {pass.clients.length > 0 && (
        <View>
          <Text size="heading" accessibilityRole="header">
            Household Members
          </Text>
          {pass.clients.map((member) => (
            <HouseHoldMember
              key={member.id}
              item={member}
              isSelected={party.householdMembersIds.includes(member.id)}
              isDisabled={isLocked}
              toggleSelection={toggleMember}
            />
          ))}
        </View>
      )}
      <View style={styles.guests}>
        <Text size="body">Guest Passes to redeem</Text>
        <GuestPassCounter
          pass={party.guestCount}
          isDisabled={isLocked}
          maxValue={available + guestsInside}
          setPass={(update) =>
            setParty((before) => ({ ...before, guestCount: update(before.guestCount) }))
          }
        />
      </View>
      {page.children}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.large, paddingVertical: 15 },
  count: { fontWeight: 'bold' },
  guests: { gap: SPACE.small },
});
