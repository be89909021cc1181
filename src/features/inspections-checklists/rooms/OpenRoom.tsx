import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { SimpleConfirmationModal } from '@/components/dialogs/SimpleConfirmationModal';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useSubmit } from '@/core/requests/useSubmit';
import type { InspectionRoom } from '../records';
import { photosOf } from './changes';
import { finishRoom } from './finish';
import { countPhotos } from './ItemPhotos';
import { OpenRoomItem } from './OpenRoomItem';
import type { OpenRoomProps } from './record';
import { RoomFooter } from './RoomFooter';
import { CANNOT_CHANGE_LATER, isLastRoom, isOpenRoom, roomAfter, roomBefore, SAVED } from './rooms';
import { useRoomChanges } from './useRoomChanges';

/** All items of a room at once. Another room begins anew. */
export const OpenRoom = (props: OpenRoomProps) => <Room key={props.roomId} {...props} />;

function Room({ record, roomId, revisionMode = false, openRoom, onFinish }: OpenRoomProps) {
  const { room, changes, isUnsaved, change, save } = useRoomChanges(record, roomId);
  const [isConfirming, setIsConfirming] = useState(false);

  const { submit, isSubmitting } = useSubmit(async () => {
    Keyboard.dismiss();
    await save((saved, sent) => finishRoom(saved, sent, revisionMode));
  }, SAVED);
  const leaving = useLeaveQuestion(isUnsaved, isSubmitting);
  const saveAnd = async (next: () => void) => {
    if (await submit()) leaving.ask(next);
  };

  if (!room) return <FormPage />;

  const items = room.roomItems.map((item) => ({
    item,
    ...photosOf(changes, item.id),
    // An item whose photos didn't arrive can still be changed.
    isSentBack: item.revisionRequested || item.id in changes,
  }));
  const isComplete = items.every(
    ({ item, photos }) => !item.hasIssue || (item.notes && countPhotos({ item, photos }) > 0),
  );
  // Somebody may have closed the app before its photos had arrived.
  const isUnfinished = isOpenRoom(room, revisionMode) && (revisionMode || !isComplete);
  const isLast = isLastRoom(record.rooms, roomId, revisionMode);
  const openRooms = record.rooms.filter((one) => isOpenRoom(one, revisionMode));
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
  const goBack = () =>
    leaving.ask(() => goTo(roomBefore(revisionMode ? openRooms : record.rooms, roomId)));

  // What was sent back without being an issue is looked at again, and may stay as it was.
  const isLookedAt = items.some(({ item }) => item.revisionRequested && item.id in changes);
  const main =
    isUnsaved || (revisionMode && isLookedAt)
      ? { label: 'Save', onPress: saveRoom, isDisabled: !isComplete }
      : isLast
        ? {
            label: 'Finish and Submit',
            onPress: () => void saveAnd(onFinish),
            isDisabled: isUnfinished,
          }
        : { label: 'Next Location', onPress: goOn, isDisabled: !revisionMode && isUnfinished };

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
          void submit();
        }}
      />
      {leaving.question}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  footer: { gap: SPACE.small },
  name: { fontWeight: '600' },
});
