import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import type { CheckInPerson } from './parties';
import { PersonPicture } from './PersonPicture';

type Props = {
  /** Who is to leave the list; nobody while it is closed. */
  person?: CheckInPerson;
  isBusy: boolean;
  onClose: () => void;
  onConfirm: (person: CheckInPerson) => void;
};

export const DeleteUserModal = ({ person, isBusy, onClose, onConfirm }: Props) => (
  <Modal
    testID="deleteModal"
    isVisible={Boolean(person)}
    isBusy={isBusy}
    onBackdropPress={onClose}
    swipeDirection={null}
    animationIn="slideInRight"
    animationOut="slideOutRight"
    accessibilityLabel="Are you sure ?"
    contentContainerStyle={styles.card}
  >
    <Text size="heading" accessibilityRole="header" style={styles.title}>
      Are you sure ?
    </Text>
    {person && (
      <View style={styles.person}>
        <PersonPicture person={person} />
        <Text size="large" style={styles.name}>
          {person.name}
        </Text>
      </View>
    )}
    <Text size="large">Delete user for event ?</Text>
    {person?.hasGuests && (
      <Text size="large">This also removes all guests attached to the resident.</Text>
    )}
    <Button danger size="medium" loading={isBusy} onPress={() => person && onConfirm(person)}>
      Delete
    </Button>
    <Button isWayOut transparent size="medium" onPress={onClose}>
      Cancel
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { padding: 20, gap: SPACE.medium },
  title: { fontWeight: '600' },
  person: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  name: { flexShrink: 1 },
});
