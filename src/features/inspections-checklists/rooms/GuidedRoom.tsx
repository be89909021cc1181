import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SimpleConfirmationModal } from '@/components/dialogs/SimpleConfirmationModal';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { photosOf, unsavedIn } from '../data/changes';
import { useIsUnsaved } from '../data/unsavedRooms';
import type { InspectionRoom, RoomItem } from '../records';
import { finishItem } from './finish';
import { GuidedItem, isAnswered } from './GuidedItem';
import { ItemRows } from './ItemRows';
import { Progress } from './Progress';
import type { GuidedRoomProps } from './record';
import { RoomFooter } from './RoomFooter';
import {
  beginsWithCamera,
  CANNOT_CHANGE_LATER,
  isOpenItem,
  isOpenRoom,
  progressOf,
  roomAfter,
  roomBefore,
} from './rooms';
import { useGuidedPlace } from './useGuidedPlace';
import { useRoomChanges } from './useRoomChanges';
import { useRoomSaving } from './useRoomSaving';

/** A room item by item, or the list of its items. Another room begins anew. */
export const GuidedRoom = (props: GuidedRoomProps) => (
  <Room key={props.place.selectedRoomId} {...props} />
);

function Room({ record, place, revisionMode = false, onClose, onFinish }: GuidedRoomProps) {
  const { selectedRoomId: roomId, showSpecificRoomItemId: itemId } = place;
  const { openRoom, openItem, openCamera } = useGuidedPlace(record, place);
  const { top } = useSafeAreaInsets();
  const current = useRoomChanges(record, roomId);
  const { room, changes, change } = current;
  const isWaiting = useIsUnsaved(record);
  /** What follows a save that has to be confirmed. */
  const [planned, setPlanned] = useState<() => void>();

  const { saveAnd, isSubmitting } = useRoomSaving(record, roomId, current, {
    finish: (saved, sent) => finishItem(saved, sent, itemId, revisionMode),
    done: itemId ? [itemId] : [],
  });

  const item = room?.roomItems.find(({ id }) => id === itemId);
  const shown = item && { item, ...photosOf(changes, item.id) };
  const isOpen = (one: RoomItem) => isOpenItem(one, revisionMode) && !changes[one.id]?.isDone;
  const openItems = room?.roomItems.filter((one) => one !== item && isOpen(one)) ?? [];
  const openRooms = record.rooms.filter((one) => isOpenRoom(one, revisionMode) || isWaiting(one));
  const isLast = openRooms.every(({ id }) => id === roomId);

  const showItem = (next: RoomItem) => {
    // What is unsaved in an item shows on its page, not in the camera.
    const asksPhoto = !revisionMode && beginsWithCamera(next) && !(next.id in changes);
    if (asksPhoto) openCamera(next);
    else openItem(next.id);
  };
  const showItems = () => openItem(null);
  const showRoom = (next?: InspectionRoom) => {
    if (next) openRoom(next.id);
  };
  const showNextRoom = () => showRoom(roomAfter(openRooms, roomId));
  const finishWith = (next: () => void) => {
    Keyboard.dismiss();
    if (revisionMode) setPlanned(() => next);
    else void saveAnd(next);
  };

  const finish = {
    label: 'Finish & Submit',
    onPress: () => void saveAnd(onFinish, { isEnd: true }),
  };
  const ofItem =
    openItems.length > 0
      ? { label: 'Next Object', onPress: () => finishWith(() => showItem(openItems[0])) }
      : isLast
        ? finish
        : { label: 'Next Location', onPress: () => finishWith(showNextRoom) };
  const ofRoom = isLast
    ? finish
    : {
        label: 'Next Location',
        onPress: () => (revisionMode ? showNextRoom() : void saveAnd(showNextRoom)),
      };
  const main = item ? ofItem : ofRoom;
  const canGoOn = shown ? isAnswered(shown) : openItems.length === 0;
  const showPreviousRoom = () => {
    const done = record.rooms.filter((one) => !isOpenRoom(one));
    showRoom(roomBefore(done, roomId));
  };
  const otherOfRoom = revisionMode
    ? undefined
    : {
        label: 'Previous Location',
        onPress: showPreviousRoom,
        isDisabled: record.kind === 'checklist' && openItems.length > 0,
      };
  const other = item ? { label: 'Go to the main location', onPress: showItems } : otherOfRoom;

  return (
    <FormPage
      header={
        <Touchable
          accessibilityLabel="Close"
          onPress={onClose}
          style={[styles.close, { marginTop: top }]}
        >
          <XIcon size={24} color={COLOR_BLACK_800} />
        </Touchable>
      }
      contentStyle={styles.content}
      footerStyle={styles.footer}
      footer={
        <RoomFooter main={{ ...main, isDisabled: !canGoOn }} other={other} isBusy={isSubmitting} />
      }
    >
      <Progress value={progressOf({ rooms: record.rooms, isGuided: true, revisionMode })} />
      <Text size="title" accessibilityRole="header" style={styles.name}>
        {room?.name}
      </Text>
      {shown ? (
        <GuidedItem
          key={shown.item.id}
          {...shown}
          kind={record.kind}
          change={(how) => change(shown.item.id, how)}
          isBusy={isSubmitting}
        />
      ) : (
        <ItemRows
          items={room?.roomItems ?? []}
          revisionMode={revisionMode}
          isUnsaved={(one) => unsavedIn(changes, one.id) !== undefined}
          // One whose photos didn't arrive can still be opened.
          isLocked={(one) => revisionMode && !isOpenItem(one, true) && !(one.id in changes)}
          onOpen={showItem}
        />
      )}
      <SimpleConfirmationModal
        isVisible={planned !== undefined}
        text={CANNOT_CHANGE_LATER}
        onCancel={() => setPlanned(undefined)}
        onConfirm={() => {
          setPlanned(undefined);
          if (planned) void saveAnd(planned);
        }}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  close: {
    alignSelf: 'flex-end',
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  footer: { gap: SPACE.small },
  content: { paddingTop: 0, gap: SPACE.large },
  name: { fontWeight: '600', textAlign: 'center' },
});
