import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_GREEN_500 } from '@/components/theme/tokens';

type Props = { isVisible: boolean; closeModal: () => void };

const Point = ({ children }: { children: ReactNode }) => (
  <View style={styles.point}>
    <CheckIcon size={20} color={COLOR_GREEN_500} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

/** What both notices say: when somebody answers, and where else to turn. */
function Notice({
  isVisible,
  closeModal,
  title,
  testID,
  children,
}: Props & { title: string; testID: string; children: ReactNode }) {
  return (
    <Modal
      isVisible={isVisible}
      swipeDirection={null}
      onBackdropPress={closeModal}
      accessibilityLabel={title}
      testID={testID}
      contentContainerStyle={styles.card}
    >
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text size="large">{children}</Text>
      <Point>
        If you message outside business hours, your message will be responded to
        <Text style={styles.bold}> the next business day</Text>.
      </Point>
      <Point>
        For standard maintenance requests, please use the
        <Text style={styles.bold}> Maintenance Request link</Text>.
      </Point>
      <Point>
        For maintenance emergencies, please contact your leasing office’s emergency maintenance
        number for further assistance.
      </Point>
      <Button style={styles.button} onPress={closeModal}>
        Close
      </Button>
    </Modal>
  );
}

export const CorporateNotice = (props: Props) => (
  <Notice {...props} title="Corporate chat - Important Notice" testID="corporateNotice">
    This inbox is monitored by Drennick Resident Care Manager,
    <Text style={styles.bold}> Monday through Friday, 9AM to 5PM MST</Text>.
  </Notice>
);

export const PMTNotice = (props: Props) => (
  <Notice {...props} title="Management Team - Important Notice" testID="pmtNotice">
    This inbox is monitored by the Management Team during normal business hours.
  </Notice>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { fontWeight: '600' },
  point: { flexDirection: 'row', gap: 8 },
  text: { flex: 1, lineHeight: 20 },
  bold: { fontWeight: '700' },
  button: { minHeight: 44, marginTop: 8 },
});
