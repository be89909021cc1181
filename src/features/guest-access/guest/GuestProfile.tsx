import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { StyleSheet, View } from 'react-native';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { ProfileItem } from '@/components/forms/ProfileItem';
import { SendButton } from '@/components/forms/SendButton';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingFeedFlags, useZone } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { guestPermissionToString } from '../data/accessWindow';
import type { GuestStep } from '../Guest';
import type { GuestRecord } from '../records';
import { GuestInfoCard } from './GuestInfoCard';
import { KeyAccess } from './KeyAccess';
import { useGuestForm } from './useGuestForm';

type Props = { guest?: GuestRecord; navigation: ScreenProps<'AddGuest'>['navigation'] };

/** All that a resident says of a guest. Only here it is saved; the steps hand their changes back. */
export function GuestProfile({ guest, navigation }: Props) {
  const { form, changeKeyAccess, deletion } = useGuestForm(navigation, guest);
  const { values, isSubmitting } = form;
  const isKnown = values.id !== undefined;
  const { saltoSpaceAvailable } = useAppSelector(selectBuildingFeedFlags);

  const open = (viewMode: GuestStep) =>
    navigation.push(SCREEN_NAMES.APP_ADD_GUEST, {
      viewMode,
      guest: values,
      onGoBack: form.setValues,
    });

  return (
    <GuestContentContainer
      content={
        <>
          <GuestInfoCard
            values={values}
            isDisabled={isSubmitting}
            onPicture={(picture) => form.setFieldValue('avatar', picture)}
            onEdit={() => open('guestInfo')}
          />
          {/* The visitors' edition opens no other locks. A key that was given can be taken back. */}
          {(saltoSpaceAvailable || guest?.keyAccess) && (
            <KeyAccess
              isOn={values.keyAccess}
              isDisabled={isSubmitting}
              onChange={changeKeyAccess}
            />
          )}
          <ProfileItem
            name="Type (optional)"
            value={values.type}
            isDisabled={isSubmitting}
            onPress={() => open('guestType')}
          />
          <ProfileItem
            name="Permission"
            value={guestPermissionToString(values, useZone())}
            isDisabled={isSubmitting}
            onPress={() => open('guestPermission')}
          />
          <ProfileItem
            name="Notes (optional)"
            value={values.notes}
            isDisabled={isSubmitting}
            onPress={() => open('guestNotes')}
          />
          <ConfirmationModal
            {...deletion.dialog}
            contentText="Are you sure you want to delete this guest&nbsp;?"
            confirmButtonText="Delete"
          />
        </>
      }
      footer={
        <View style={styles.buttons}>
          <SendButton form={form} loading={isSubmitting} style={styles.send}>
            {isKnown ? 'Update Guest' : 'Add Guest'}
          </SendButton>
          {isKnown && (
            <Touchable
              accessibilityLabel="Delete"
              disabled={isSubmitting}
              onPress={() => deletion.ask()}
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

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: SPACE.large },
  send: { flex: 1 },
  delete: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
