import { HouseIcon } from 'phosphor-react-native/src/icons/House';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { UserIcon } from 'phosphor-react-native/src/icons/User';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { openContact } from '@/core/links/openContact';
import type { ValetVehicle } from '../records';
import { SmallButton } from '../vehicle/SmallButton';
import { ProfilePart } from './ProfilePart';

/** Whom a valet calls about the car. */
export function ContactInformation({ vehicle }: { vehicle: ValetVehicle }) {
  const { phone, visitorName, clientName, apartment } = vehicle;
  return (
    <ProfilePart title="Contact Information">
      <View style={styles.row}>
        <Fact Icon={PhoneIcon} text={phone} />
        <SmallButton style={styles.call} onPress={() => openContact('tel', phone)}>
          Call
        </SmallButton>
      </View>
      <Fact Icon={UserIcon} text={visitorName || clientName} />
      <Fact Icon={HouseIcon} text={apartment} />
    </ProfilePart>
  );
}

type FactProps = { Icon: typeof UserIcon; text?: string | number | null };

const Fact = ({ Icon, text }: FactProps) =>
  text ? (
    <View style={styles.fact}>
      <Icon size={20} color={COLOR_BLACK_500} />
      <Text size="large" style={styles.text}>
        {text}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.small },
  call: { marginLeft: 'auto', paddingHorizontal: SPACE.large },
  fact: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  text: { flexShrink: 1 },
});
