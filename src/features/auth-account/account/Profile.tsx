import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';
import { Branding } from '@/components/Branding';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { InfoModal } from '@/components/dialogs/InfoModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { AvatarField } from '@/components/forms/AvatarField';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE, COLOR_RED_500 } from '@/components/theme/tokens';
import { isOstrevin } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { useHasUnsent } from '@/core/forms/drafts';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { deleteAccount, logout } from '@/core/session/actions';
import { selectProfileData, selectUniqUserId, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import type { Picture } from '@/platform/photos';
import { ProfileRows } from './ProfileRows';
import { savePicture } from './savePicture';

/** The signed-in person's account. */
export function Profile({ navigation }: ScreenProps<'Profile'>) {
  const dispatch = useAppDispatch();
  const role = useAppSelector(selectUserRole);
  const accountId = useAppSelector(selectUniqUserId);
  const { avatar, avatarChangeRestricted } = useAppSelector(selectProfileData, shallowEqual);
  const [isNameNoticeShown, setIsNameNoticeShown] = useState(false);

  const picture = useSubmit((photo: Picture) => dispatch(savePicture(photo)));
  const changePicture = async (photo: Picture) => {
    const isSaved = await picture.submit(photo);
    if (isSaved) showMessage({ type: 'success', message: NOTIFICATIONS.SUCCESS });
  };

  const hasUnsent = useHasUnsent();
  const leaving = useQuestion(() => dispatch(logout()));

  const deletion = useQuestion(async () => {
    if (accountId !== null) await dispatch(deleteAccount(accountId));
  });

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <AvatarField
        value={getAvatarLink(avatar)}
        disabled={role !== 'Client'}
        isUploading={picture.isSubmitting}
        isPhotoDeletionRestricted={avatarChangeRestricted}
        onChange={changePicture}
        style={[styles.picture, isOstrevin() && styles.indent]}
      />
      <ProfileRows navigation={navigation} onNameRestricted={() => setIsNameNoticeShown(true)} />
      <Button
        transparent
        style={styles.button}
        placeholderStyle={styles.buttonText}
        onPress={hasUnsent ? () => leaving.ask() : leaving.dialog.onConfirm}
      >
        Log out
      </Button>
      <Button
        transparent
        style={styles.button}
        placeholderStyle={styles.buttonText}
        onPress={() => deletion.ask()}
      >
        Delete account
      </Button>
      <Branding style={styles.branding} />

      <ConfirmationModal
        {...leaving.dialog}
        headerText="Not saved"
        contentText="Something you have entered isn't saved yet. Log out without it?"
        confirmButtonText="Log out"
      />
      <ConfirmationModal
        {...deletion.dialog}
        contentText="Are you sure you want to delete your account? This action cannot be undone."
        confirmButtonText="Yes"
      />
      <InfoModal
        isVisible={isNameNoticeShown}
        bodyText="To update your name, please contact the community administrator."
        onPress={() => setIsNameNoticeShown(false)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { paddingBottom: 24 },
  picture: { margin: 15 },
  // The rows of this edition begin there.
  indent: { marginLeft: 30 },
  button: { minHeight: 48 },
  buttonText: { color: COLOR_RED_500, fontSize: 16 },
  branding: { marginVertical: 20 },
});
