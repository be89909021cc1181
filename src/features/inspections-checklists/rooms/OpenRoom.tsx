import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { SimpleConfirmationModal } from '@/components/dialogs/SimpleConfirmationModal';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { photosOf, unsavedIn } from '../data/changes';
import { useIsUnsaved } from '../data/unsavedRooms';
import type { InspectionRoom } from '../records';
import { finishRoom, isComplete } from './finish';
import { countPhotos } from './ItemPhotos';
import { OpenRoomItem } from './OpenRoomItem';
import type { OpenRoomProps } from './record';
import { RoomFooter } from './RoomFooter';
import { CANNOT_CHANGE_LATER, isOpenRoom, roomAfter, roomBefore } from './rooms';
import { useRoomChanges } from './useRoomChanges';
import { useRoomSaving } from './useRoomSaving';

/** All items of a room at once. Another room begins anew. */
export const OpenRoom = (props: OpenRoomProps) => <Room key={props.roomId} {...props} />;

function Room({ record, roomId, revisionMode = false, openRoom, onFinish }: OpenRoomProps) {
  const current = useRoomChanges(record, roomId);
  const { room, changes, isUnsaved, change } = current;
  const isWaiting = useIsUnsaved(record);
  const [isConfirming, setIsConfirming] = useState(false);

  const items = (room?.roomItems ?? []).map((item) => ({
    item,
    ...photosOf(changes, item.id),
    // An item whose photos didn't arrive can still be changed.
    isSentBack: item.revisionRequested || item.id in changes,
  }));
  const missing = items.filter((one) => !isComplete(one.item, countPhotos(one)));
  // What others have written waits for their photos, not for this person.
  const canSave = !missing.some(({ item }) => unsavedIn(changes, item.id));
  const openRooms = record.rooms.filter((one) => isOpenRoom(one, revisionMode) || isWaiting(one));
  const isLast = openRooms.every(({ id }) => id === roomId);

  // What was sent back without being an issue is looked at again, and may stay as it was.
  const isLookedAt =
    revisionMode && items.some(({ item }) => item.revisionRequested && item.id in changes);
  // Or was right all along: then it is kept as it is, after the last room that is open.
  const isRight = revisionMode && !isUnsaved && !isLookedAt && openRooms.at(-1)?.id === roomId;
  const done = items.filter((one) =>
    revisionMode ? one.isSentBack && (isRight || one.item.id in changes) : !missing.includes(one),
  );
  const { submit, saveAnd, isSubmitting, isKept } = useRoomSaving(record, roomId, current, {
    finish: (saved, sent) => finishRoom(saved, sent, revisionMode),
    done: done.map(({ item }) => item.id),
  });

  if (!room) return <FormPage />;

  const isUnfinished = isOpenRoom(room, revisionMode) && (revisionMode || missing.length > 0);
  const goTo = (target?: InspectionRoom) => {
    if (target) openRoom(target.id);
  };

  const saveRoom = () => {
    Keyboard.dismiss();
    if (revisionMode) setIsConfirming(true);
    else void submit();
  };
  const goOn = () => {
    const next = roomAfter(openRooms, roomId);
    if (revisionMode) goTo(next);
    else void saveAnd(() => goTo(next));
  };
  const goBack = () => goTo(roomBefore(revisionMode ? openRooms : record.rooms, roomId));

  const needsSave = isUnsaved || isLookedAt || (isRight && isUnfinished);
  const main =
    needsSave && (isLast || !isKept)
      ? { label: 'Save', onPress: saveRoom, isDisabled: !canSave }
      : isLast
        ? {
            label: 'Finish and Submit',
            onPress: () => void saveAnd(onFinish, { isEnd: true }),
            // A signature follows. An inspection's own page shows what is still open.
            isDisabled: record.kind === 'checklist' && isUnfinished,
          }
        : { label: 'Next Location', onPress: goOn };

  return (
    <FormPage
      footerStyle={styles.footer}
      footer={
        <RoomFooter
          main={main}
          other={{ label: 'Previous Location', onPress: goBack }}
          isBusy={isSubmitting}
        />
      }
    >
      <Text size="title" accessibilityRole="header" style={styles.name}>
        {room.name}
      </Text>
      {items.map((one) => (
        <OpenRoomItem
          key={one.item.id}
          {...one}
          kind={record.kind}
          change={(how) => change(one.item.id, how)}
          isBusy={isSubmitting}
          revisionMode={revisionMode}
        />
      ))}
      <SimpleConfirmationModal
        isVisible={isConfirming}
        text={CANNOT_CHANGE_LATER}
        onCancel={() => setIsConfirming(false)}
        onConfirm={() => {
          setIsConfirming(false);
          done.forEach(({ item }) => change(item.id, () => ({})));
          void submit();
        }}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  footer: { gap: SPACE.small },
  name: { fontWeight: '600' },
});
