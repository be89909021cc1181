import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  FONT,
} from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { updateNotificationsSettings } from '@/core/session/api';
import type { NotificationSettings } from '@/core/session/records';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { SwitchRow } from './SwitchRow';

type Setting = keyof NotificationSettings;

const EMAIL: [Setting, string][] = [['disable_packages', 'Packages']];
const PUSH: [Setting, string][] = [
  ['disable_chat_notifications', 'Chat notifications'],
  ['disable_check_ins', 'Check ins'],
  ['disable_chat_sms', 'Chat SMS messages'],
  ['disable_mass_sms', 'Mass SMS messages'],
];
/** It has no switch and goes back to the server as it came. */
const UNSEEN: Setting = 'disable_email_reservations';

const ALL = [...EMAIL, ...PUSH].map(([setting]) => setting).concat(UNSEEN);

/** The six settings, without anything else that the server may send along. */
const settingsOf = (record: Partial<NotificationSettings>) =>
  Object.fromEntries(
    ALL.map((setting) => [setting, Boolean(record[setting])]),
  ) as NotificationSettings;

type Props = { userId: number; loaded: NotificationSettings };

export function NotificationsForm({ userId, loaded }: Props) {
  const [saved, setSaved] = useState(() => settingsOf(loaded));
  const [values, setValues] = useState(saved);
  const isChanged = ALL.some((setting) => values[setting] !== saved[setting]);

  const { submit, isSubmitting } = useSubmit(async () => {
    await updateNotificationsSettings(userId, values);
    setSaved(values);
    showMessage({ type: 'success', message: NOTIFICATIONS.SUCCESS });
  });

  const toRow = ([setting, label]: [Setting, string]) => (
    <SwitchRow
      key={setting}
      label={label}
      isOn={values[setting]}
      onChange={(isOn) => setValues((before) => ({ ...before, [setting]: isOn }))}
    />
  );

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.explanation}>Switch on what you no longer want to receive.</Text>
      <Text accessibilityRole="header" style={styles.title}>
        Email notifications
      </Text>
      {EMAIL.map(toRow)}
      <Text accessibilityRole="header" style={styles.title}>
        Push notifications
      </Text>
      {PUSH.map(toRow)}
      <Button style={styles.save} disabled={!isChanged} loading={isSubmitting} onPress={submit}>
        Save
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { padding: 16 },
  explanation: { color: COLOR_BLACK_500, fontSize: 14, lineHeight: 20 },
  title: {
    marginTop: 20,
    marginBottom: 4,
    color: COLOR_BLACK_800,
    fontFamily: FONT.bold,
    fontSize: 18,
    fontWeight: 'bold',
  },
  save: { height: 50, marginTop: 24 },
});
