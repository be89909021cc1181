import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { AvatarField } from '@/components/forms/AvatarField';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { Edit } from '@/components/icons/controls/Edit';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getGuestAvatarLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { guestPermissionToString } from '../data/accessWindow';
import type { GuestStep } from '../Guest';
import type { GuestRecord } from '../records';
import { KeyAccess } from './KeyAccess';
import { ProfileItem } from './ProfileItem';
import { useGuestForm } from './useGuestForm';

type Props = { guest?: GuestRecord; navigation: ScreenProps<'AddGuest'>['navigation'] };

/** All that a resident says of a guest. Only here it is saved; the steps hand their changes back. */
export function GuestProfile({ guest, navigation }: Props) {
  const { form, remove, isDeleting } = useGuestForm(navigation, guest);
  const [isAsking, setIsAsking] = useState(false);
  const { values, isSubmitting } = form;
  const { avatar, keyAccess } = values;
  const isKnown = values.id !== undefined;
  const need = keyAccess ? '(required)' : '(optional)';

  const open = (viewMode: GuestStep) =>
    navigation.push(SCREEN_NAMES.APP_ADD_GUEST, {
      viewMode,
      guest: values,
      onGoBack: form.setValues,
    });
  const confirmDeletion = async () => {
    await remove();
    setIsAsking(false);
  };

  return (
    <GuestContentContainer
      content={
        <>
          <Card style={styles.card}>
            <AvatarField
              avatarSize={56}
              placeholder="Change avatar"
              value={typeof avatar === 'string' ? getGuestAvatarLink(avatar) : avatar.uri}
              disabled={isSubmitting}
              onChange={(picture) => form.setFieldValue('avatar', picture)}
            />
            <Touchable
              disabled={isSubmitting}
              onPress={() => open('guestInfo')}
              style={styles.heading}
            >
              <Text size="heading" style={styles.title}>
                Guest Information
              </Text>
              <Edit style={styles.pencil} />
            </Touchable>
            <Fact label="Name" value={values.name} />
            <Fact label={`Email ${need}`} value={values.email} />
            <Fact label={`Phone ${need}`} value={values.phone} />
            <Fact label="Company (optional)" value={values.company} />
          </Card>
          <KeyAccess
            isOn={keyAccess}
            isDisabled={isSubmitting}
            // Keys open doors for one stretch of time only.
            onChange={(isOn) =>
              form.setValues({ keyAccess: isOn, mode: isOn ? 'custom' : 'daily' })
            }
          />
          <ProfileItem
            title="Type (optional)"
            value={values.type}
            isDisabled={isSubmitting}
            onPress={() => open('guestType')}
          />
          <ProfileItem
            title="Permission"
            value={guestPermissionToString(values)}
            isDisabled={isSubmitting}
            onPress={() => open('guestPermission')}
          />
          <ProfileItem
            title="Notes (optional)"
            value={values.notes}
            isDisabled={isSubmitting}
            onPress={() => open('guestNotes')}
          />
          <ConfirmationModal
            isVisible={isAsking}
            contentText="Are you sure you want to delete this guest ?"
            confirmButtonText="Delete"
            pending={isDeleting}
            onConfirm={confirmDeletion}
            onCancel={() => setIsAsking(false)}
          />
        </>
      }
      footer={
        <View style={styles.buttons}>
          <Button
            size="large"
            disabled={!form.canSend}
            loading={isSubmitting}
            onPress={form.handleSubmit}
            style={isKnown ? styles.narrow : styles.wide}
          >
            {isKnown ? 'Update Guest' : 'Add Guest'}
          </Button>
          {isKnown && (
            <Touchable
              accessibilityLabel="Delete"
              disabled={isSubmitting}
              onPress={() => setIsAsking(true)}
              style={styles.delete}
            >
              <TrashIcon size={24} color={COLOR_BASE_WHITE} />
            </Touchable>
          )}
        </View>
      }
    />
  );
}

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View>
    <Text size="body" style={styles.label}>
      {label}
    </Text>
    {value !== '' && <Text size="large">{value}</Text>}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16, paddingHorizontal: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1, fontWeight: '600' },
  pencil: {
    width: 28,
    height: 28,
    borderRadius: 14,
    marginRight: 0,
    backgroundColor: COLOR_PRIMARY,
  },
  label: { color: COLOR_BLACK_500 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wide: { flex: 1 },
  narrow: { width: '70%' },
  delete: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: COLOR_PRIMARY,
  },
});
