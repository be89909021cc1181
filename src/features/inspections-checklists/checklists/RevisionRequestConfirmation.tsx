import { WarningIcon } from 'phosphor-react-native/src/icons/Warning';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, COLOR_RED_500, SPACE } from '@/components/theme/tokens';

type Props = {
  isVisible: boolean;
  /** What the property manager has written, or nothing. */
  additionalNote: string;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Tells why a checklist has come back, before it is corrected. */
export const RevisionRequestConfirmation = ({
  isVisible,
  additionalNote,
  onConfirm,
  onCancel,
}: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onCancel}
    onSwipeComplete={onCancel}
    accessibilityLabel="Revision Requested"
    hasScrollableContent
    contentContainerStyle={styles.card}
  >
    <WarningIcon size={56} weight="fill" color={COLOR_RED_500} />
    <Text size="title" accessibilityRole="header" style={styles.title}>
      Revision Requested
    </Text>
    {/* However long the note is, both answers stay in sight. */}
    <ScrollView style={styles.texts} alwaysBounceVertical={false}>
      <Text size="large" style={styles.text}>
        The property management team noticed errors in your checklist. Please review requested
        revisions.
      </Text>
      {additionalNote ? (
        <View style={styles.note}>
          <Text size="large" style={styles.title}>
            Notes from Property Manager
          </Text>
          <Text size="large" style={styles.text}>
            {additionalNote}
          </Text>
        </View>
      ) : null}
    </ScrollView>
    <Button danger size="large" onPress={onConfirm} style={styles.button}>
      Start
    </Button>
    <Button transparent size="large" onPress={onCancel} style={styles.button}>
      Cancel
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: SPACE.medium, padding: SPACE.huge },
  title: { fontWeight: '600', textAlign: 'center' },
  texts: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  text: { textAlign: 'center' },
  note: {
    gap: SPACE.small,
    marginTop: SPACE.large,
    paddingTop: SPACE.large,
    borderTopWidth: 1,
    borderColor: COLOR_GREY_600,
  },
  button: { alignSelf: 'stretch' },
});
