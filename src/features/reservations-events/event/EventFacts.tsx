import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AvatarCollection } from '@/components/AvatarCollection';
import { Info } from '@/components/icons/controls/Info';
import { Members } from '@/components/icons/pictures/Members';
import { Pdf } from '@/components/icons/pictures/Pdf';
import { Person } from '@/components/icons/pictures/Person';
import { Pin } from '@/components/icons/pictures/Pin';
import { PriceTag } from '@/components/icons/pictures/PriceTag';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getEventImageLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { nameOf } from '@/core/utils/text';
import { useEventBuilding } from '../data/useEventBuilding';
import type { EventRecord } from '../records';
import { Fact } from './Fact';
import { MemberModal } from './MemberModal';

type Props = {
  event: EventRecord;
  isReminder: boolean;
  /** For the team: how many are expected, and how many have come. */
  hasCounts: boolean;
};

const ICON = { width: 22, height: 22 };

/** What there is to know about an event. */
export function EventFacts({ event, isReminder, hasCounts }: Props) {
  const { place, clients, guests, cost, description, file } = event;
  const building = useEventBuilding(event);
  const [showsMembers, setShowsMembers] = useState(false);
  const hasMembers = !isReminder && !event.buildingInfo?.signUpLink && !event.hideAttendees;
  const checkedIn = [...clients, ...guests].filter(({ participation }) => participation).length;

  const openFile = (name: string) =>
    NavigationService.navigate(SCREEN_NAMES.APP_FILE_VIEWER, {
      uri: /\.pdf$/i.test(name) ? getEventImageLink(name) : name,
    });

  return (
    <View style={styles.facts}>
      {!isReminder && <Fact icon={<Person {...ICON} />}>{nameOf(event.trainerId) || '-'}</Fact>}
      <Fact icon={<Pin {...ICON} />}>{[building, place].filter(Boolean).join(', ') || '-'}</Fact>
      {hasCounts && (
        <View style={styles.counts}>
          <Count name="RSVP" count={event.taken} />
          <Count name="Check-in" count={checkedIn} />
        </View>
      )}
      {hasMembers && (
        <Fact icon={<Members {...ICON} />}>
          <Touchable
            accessibilityLabel={`All reservations: ${clients.length}`}
            onPress={() => setShowsMembers(true)}
            hitSlop={10}
            style={[styles.members, clients.length > 0 && styles.faces]}
          >
            <AvatarCollection users={clients} />
          </Touchable>
        </Fact>
      )}
      {!isReminder && <Fact icon={<PriceTag {...ICON} />}>{cost ? `$ ${cost}` : 'Free'}</Fact>}
      <Fact icon={<Info type="dark_blue" />}>
        <Text size="large" style={styles.heading}>
          Description:
        </Text>
        <LinkedText size="large">{description || '-'}</LinkedText>
      </Fact>
      {file ? (
        <View style={styles.file}>
          <Text size="large" style={styles.heading}>
            View additional details:
          </Text>
          <Touchable onPress={() => openFile(file)} style={styles.fileName}>
            <Pdf {...ICON} />
            <Text size="large">Eventdetails.pdf</Text>
          </Touchable>
        </View>
      ) : null}
      <MemberModal event={event} isVisible={showsMembers} onClose={() => setShowsMembers(false)} />
    </View>
  );
}

const Count = ({ name, count }: { name: string; count: number }) => (
  <Text size="large">
    {`${name} `}
    <Text style={styles.bold}>{count}</Text>
  </Text>
);

const styles = StyleSheet.create({
  facts: { gap: SPACE.large },
  counts: { gap: SPACE.small },
  members: { alignSelf: 'flex-start', minHeight: 24, minWidth: 44 },
  // The first one reaches out to the left.
  faces: { paddingLeft: 10 },
  heading: { fontWeight: '600' },
  bold: { fontWeight: 'bold' },
  file: { gap: SPACE.tiny },
  fileName: { flexDirection: 'row', alignItems: 'center', gap: SPACE.small, minHeight: 44 },
});
