import { EnvelopeIcon } from 'phosphor-react-native/src/icons/Envelope';
import { PackageIcon } from 'phosphor-react-native/src/icons/Package';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet, View } from 'react-native';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { openContact } from '@/core/links/openContact';
import { ResidentHeader } from '../ResidentHeader';

type Props = {
  avatar?: string;
  name: string;
  apartment: string;
  phone?: string;
  email?: string;
  /** Only for those whom it concerns. */
  inHouse?: boolean;
};

/** The resident, and how to reach them. */
export const ContactBlock = ({ avatar, name, apartment, phone, email, inHouse }: Props) => (
  <View style={styles.block}>
    <ResidentHeader avatar={avatar} name={name} apartment={apartment} />
    {phone ? (
      <View style={styles.line}>
        <PhoneIcon size={20} color={COLOR_BLACK_800} style={styles.icon} />
        <View style={styles.contact}>
          <Link textStyle={styles.link} onPress={() => openContact('tel', phone)}>
            {phone}
          </Link>
        </View>
      </View>
    ) : null}
    {email ? (
      <View style={styles.line}>
        <EnvelopeIcon size={20} color={COLOR_BLACK_800} style={styles.icon} />
        <View style={styles.contact}>
          <Link textStyle={styles.link} onPress={() => openContact('mailto', email)}>
            {email}
          </Link>
        </View>
      </View>
    ) : null}
    {inHouse !== undefined && (
      <View style={styles.line}>
        <PackageIcon size={20} color={COLOR_BLACK_800} />
        <Text>“In House” Delivery: {inHouse ? 'Enabled' : 'Disabled'}</Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28 },
  icon: { flexShrink: 0 },
  contact: { flexShrink: 1 },
  link: { fontSize: 14, color: COLOR_BLACK_800 },
});
