import { StyleSheet } from 'react-native';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/Text';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { getNotificationsSettings, updateNotificationsSettings } from '@/core/session/api';
import type { NotificationSettings } from '@/core/session/records';
import { NOTIFICATIONS } from '@/core/utils/notifications';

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
  const saveOver = useSaveOver<NotificationSettings>();
  const form = useForm({
    initialValues: settingsOf(loaded),
    draft: 'profile: notifications',
    onSubmit: async (wanted, shown) => {
      const saved = await saveOver({
        shown,
        wanted,
        read: async () => settingsOf((await getNotificationsSettings(userId)).data),
        send: (settings) => updateNotificationsSettings(userId, settings),
      });
      form.startFrom(saved);
      showMessage({ type: 'success', message: NOTIFICATIONS.SUCCESS });
    },
  });

  const toRow = ([setting, label]: [Setting, string]) => (
    <SwitchRow
      key={setting}
      label={label}
      isOn={form.values[setting]}
      isDisabled={form.isSubmitting}
      onChange={(isOn) => form.setFieldValue(setting, isOn)}
    />
  );

  return (
    <FormPage
      footer={
        <SendButton form={form} disabled={!form.isChanged}>
          Save
        </SendButton>
      }
    >
      <Text>Switch on what you don’t want to receive.</Text>
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        Email notifications
      </Text>
      {EMAIL.map(toRow)}
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        Push notifications
      </Text>
      {PUSH.map(toRow)}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 20, marginBottom: 4, fontWeight: 'bold' },
});
