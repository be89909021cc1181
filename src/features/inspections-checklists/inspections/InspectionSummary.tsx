import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { AddPhotoTile } from '@/components/forms/AddPhotoTile';
import { Input } from '@/components/forms/Input';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { Text } from '@/components/Text';
import { COLOR_GREY_500, SPACE } from '@/components/theme/tokens';
import { forgetDraft, forgetDraftsOf, mayBeThereSince, useDraft } from '@/core/forms/drafts';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import type { Picture } from '@/platform/photos';
import type { InternalInspection } from '../records';
import { MAX_PHOTOS, PHOTO_SIZE } from '../rooms/rooms';
import { finishInspection } from './work';

type Summary = { note: string; photos: Picture[] };
const NOTHING: Summary = { note: '', photos: [] };

type Props = {
  inspection: InternalInspection;
  isVisible: boolean;
  onClose: () => void;
  /** The server has accepted it, and the person is still there. */
  onDone: () => void;
};

/** Says why "Send" can't be pressed yet. */
const mark = (isRequired?: boolean) => (isRequired ? ' (required)' : '');

/** What there is to say at the end of an inspection. */
export function InspectionSummary({
  inspection: { id, status, noteRequired, photosRequired },
  isVisible,
  onClose,
  onDone,
}: Props) {
  const dispatch = useAppDispatch();
  const size = Math.min(useWindowDimensions().width / 3 - 30, 140);
  const square = { width: size, height: size };
  const [isChoosing, setIsChoosing] = useState(false);
  const draft = `inspection ${id}: summary`;
  const [summary, setSummary, isMine] = useDraft(draft, NOTHING);
  const { note, photos } = summary;

  const { submit, isSubmitting } = useSubmit(
    () => dispatch(finishInspection(id, summary, mayBeThereSince(draft) !== undefined)),
    { done: 'The inspection is completed.', draft },
  );
  const isUnsaved = isMine && (note !== '' || photos.length > 0);
  const leaving = useLeaveQuestion(isUnsaved, isSubmitting, draft);
  const send = async () => {
    if (!(await submit())) return;
    forgetDraftsOf(`inspection ${id}`);
    onClose();
    leaving.ask(onDone);
  };
  // A colleague may have been faster.
  useEffect(() => {
    if (status === 'completed') forgetDraft(draft);
  }, [status, draft]);
  const isMissing = (noteRequired && !note) || (photosRequired && photos.length === 0);
  const addPhoto = (photo: Picture) =>
    setSummary((now) =>
      now.photos.length < MAX_PHOTOS ? { ...now, photos: [...now.photos, photo] } : now,
    );

  return (
    <>
      <Modal
        isVisible={isVisible}
        isBusy={isSubmitting}
        onBackdropPress={onClose}
        swipeDirection={null}
        accessibilityLabel="Inspection Summary"
        contentContainerStyle={styles.card}
      >
        <Text size="title" accessibilityRole="header" style={styles.title}>
          Inspection Summary
        </Text>
        <Text size="large" style={styles.label}>
          {`Inspection Photos${mark(photosRequired)}`}
        </Text>
        <View pointerEvents={isSubmitting ? 'none' : 'auto'} style={styles.photos}>
          {photos.map((photo, index) => (
            <RemovablePhoto
              key={photo.uri}
              uri={photo.uri}
              label={`Photo ${index + 1}`}
              style={square}
              onRemove={() =>
                setSummary((now) => ({ ...now, photos: now.photos.filter((one) => one !== photo) }))
              }
            />
          ))}
          {Array.from({ length: MAX_PHOTOS - photos.length }, (_, index) => (
            <AddPhotoTile
              key={index}
              index={index}
              onPress={() => setIsChoosing(true)}
              style={square}
            >
              <PlusIcon size={32} color={COLOR_GREY_500} />
            </AddPhotoTile>
          ))}
        </View>
        <Input
          inputType="textarea"
          label={`Inspection Note${mark(noteRequired)}`}
          accessibilityLabel="Inspection Note"
          placeholder="Type here"
          value={note}
          onChangeText={(text) => setSummary((now) => ({ ...now, note: text }))}
          isDisabled={isSubmitting}
        />
        <Button
          size="large"
          disabled={isMissing}
          loading={isSubmitting}
          onPress={() => void send()}
        >
          Send
        </Button>
        <Button isWayOut transparent size="large" onPress={onClose}>
          Close
        </Button>
        <PhotoSheet
          isVisible={isChoosing}
          onClose={() => setIsChoosing(false)}
          onPhoto={addPhoto}
          size={PHOTO_SIZE}
        />
      </Modal>
      {leaving.question}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.medium, padding: SPACE.large },
  title: { fontWeight: '600' },
  label: { fontWeight: '500' },
  photos: { flexDirection: 'row', gap: SPACE.small },
});
