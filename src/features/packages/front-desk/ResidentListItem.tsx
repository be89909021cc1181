import { EnvelopeIcon } from 'phosphor-react-native/src/icons/Envelope';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_100,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { openContact } from '@/core/links/openContact';
import type { ResidentSummary } from '../data/residents';

type Props = { resident: ResidentSummary; onOpen: () => void; onAddPackage: () => void };

/** A resident, with what staff do most for them. */
export const ResidentListItem = ({ resident, onOpen, onAddPackage }: Props) => {
  const { name, apartment, phone, email } = resident;
  const hasLargeText = useHasLargeText();
  return (
    <View style={[styles.row, hasLargeText && styles.stacked]}>
      <Touchable onPress={onOpen} style={[styles.person, hasLargeText && styles.whole]}>
        <Text size="large" numberOfLines={hasLargeText ? 2 : 1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.apartment}>
          {apartment}
        </Text>
      </Touchable>
      <Action
        label={`Call ${name}`}
        Icon={PhoneIcon}
        isDisabled={!phone}
        onPress={() => openContact('tel', phone)}
      />
      <Action
        label={`E-mail to ${name}`}
        Icon={EnvelopeIcon}
        isDisabled={!email}
        onPress={() => openContact('mailto', email)}
      />
      <Action label={`Add package for ${name}`} Icon={PlusIcon} onPress={onAddPackage} />
    </View>
  );
};

type ActionProps = {
  label: string;
  Icon: typeof PhoneIcon;
  onPress: () => void;
  isDisabled?: boolean;
};

const Action = ({ label, Icon, onPress, isDisabled = false }: ActionProps) => (
  <Touchable
    accessibilityLabel={label}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.action, isDisabled && styles.off]}
  >
    <Icon size={20} color={COLOR_BLACK_800} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.small,
    paddingRight: SPACE.small,
    ...BORDER,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_100,
  },
  person: { flex: 1, minHeight: 64, justifyContent: 'center', paddingLeft: SPACE.medium },
  // The name has a line for itself.
  stacked: { flexWrap: 'wrap', justifyContent: 'flex-end', paddingBottom: SPACE.small },
  whole: { flexBasis: '100%' },
  name: { fontWeight: '500' },
  apartment: { color: COLOR_BLACK_500 },
  action: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    ...BORDER,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  off: { opacity: 0.5 },
});
