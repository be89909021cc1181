import { ChatCircleIcon } from 'phosphor-react-native/src/icons/ChatCircle';
import { EnvelopeIcon } from 'phosphor-react-native/src/icons/Envelope';
import { FileTextIcon } from 'phosphor-react-native/src/icons/FileText';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_400,
  COLOR_GREY_800,
  COLOR_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

const ACTIONS = [
  { label: 'Document', Icon: FileTextIcon },
  { label: 'Chat', Icon: ChatCircleIcon },
  { label: 'E-mail', Icon: EnvelopeIcon },
  { label: 'Call', Icon: PhoneIcon },
];

/** How a schedule will look. Its rows are samples: there are no schedules yet. */
export const MySchedule = () => (
  <ScrollView ignoreContentSize testID="MyScheduleList" contentContainerStyle={styles.list}>
    <Slot kind="Inspection" />
    <Slot kind="Maintennce" hasActions />
  </ScrollView>
);

const Slot = ({ kind, hasActions = false }: { kind: string; hasActions?: boolean }) => (
  <View style={styles.slot}>
    <View style={styles.times}>
      <Text>8:00AM</Text>
      <Text>8:00PM</Text>
    </View>
    <View style={styles.details}>
      <View style={styles.line}>
        <View style={styles.place}>
          <Text style={styles.building}>Building Name</Text>
          <Text size="large">Inspection Name</Text>
          <Text style={styles.location}>Location</Text>
        </View>
        <Text style={styles.kind}>{kind}</Text>
      </View>
      {hasActions && (
        <View style={styles.actions}>
          {ACTIONS.map(({ label, Icon }) => (
            <Touchable key={label} accessibilityLabel={label} style={styles.action}>
              <Icon size={22} color={COLOR_BASE_WHITE} />
            </Touchable>
          ))}
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  slot: {
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  times: {
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderRightWidth: 1,
    borderColor: COLOR_GREY_800,
  },
  details: { flex: 1, gap: 12, padding: 12 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  place: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
  building: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: RADIUS.round,
    overflow: 'hidden',
    fontSize: 12,
    backgroundColor: COLOR_GREY_400,
  },
  location: { color: COLOR_BLACK_500 },
  kind: { fontSize: 12, color: COLOR_BLACK_500 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 2 },
  action: {
    width: 44,
    height: 44,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_PRIMARY,
  },
});
