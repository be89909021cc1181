import { CameraIcon } from 'phosphor-react-native/src/icons/Camera';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_200,
  COLOR_BLUE_500,
  COLOR_GREEN_500,
  COLOR_PRIMARY,
  COLOR_RED_500,
  ERROR_COLOR,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { switchIssue } from '../data/changes';
import { countPhotos, ItemPhotos, type ChangeItem, type ItemState } from './ItemPhotos';
import { NoteField } from './NoteField';
import type { RoomsRecord } from './record';
import { SmallSwitch } from './SmallSwitch';

type Props = ItemState & {
  kind: RoomsRecord['kind'];
  change: ChangeItem;
  isBusy: boolean;
  revisionMode?: boolean;
  /** In revision mode: whether it was sent back. The others stay as they are. */
  isSentBack?: boolean;
};

/** One item of a room: whether there is an issue, and what it is. */
export function OpenRoomItem({ revisionMode, isSentBack, ...details }: Props) {
  const { kind, item, change, isBusy } = details;
  const isLocked = revisionMode && !isSentBack;
  const hasIssue = Boolean(item.hasIssue);
  const Details = kind === 'checklist' ? ChecklistIssue : InspectionIssue;

  return (
    <View
      pointerEvents={isLocked ? 'none' : 'auto'}
      style={[styles.item, isLocked && styles.locked]}
    >
      <View style={styles.heading}>
        {revisionMode && (
          <XCircleIcon size={20} color={isSentBack ? COLOR_RED_500 : COLOR_GREEN_500} />
        )}
        <Text size={kind === 'checklist' ? 'heading' : 'body'} style={styles.name}>
          {item.name}
        </Text>
        <SmallSwitch
          label={`${item.name}: issue`}
          isOn={hasIssue}
          isDisabled={isLocked || isBusy}
          onChange={() => change(switchIssue)}
          color={kind === 'checklist' ? COLOR_BLUE_500 : COLOR_PRIMARY}
        >
          <Text size="caption">{hasIssue ? 'ISSUE' : 'NO ISSUE'}</Text>
        </SmallSwitch>
      </View>
      {hasIssue && <Details {...details} />}
    </View>
  );
}

function InspectionIssue({ kind, item, photos, unsent, change, isBusy }: Props) {
  const size = useWindowDimensions().width / 3 - 25;
  return (
    <>
      <View style={styles.label}>
        <Text style={styles.bold}>Note</Text>
        {!item.notes && <Text style={styles.missing}>Add description</Text>}
      </View>
      <NoteField item={item} change={change} placeholder="What's wrong?" />
      <View style={styles.label}>
        <Text style={styles.bold}>Photos</Text>
        {countPhotos({ item, photos }) === 0 && <Text style={styles.missing}>Add image</Text>}
      </View>
      <ItemPhotos {...{ kind, item, photos, unsent, change, isBusy, size }} hasPlaces />
    </>
  );
}

function ChecklistIssue({ kind, item, photos, unsent, change, isBusy }: Props) {
  // Smaller ones couldn't be removed with a finger.
  const size = Math.max(useWindowDimensions().width / 4 - 40, 64);
  return (
    <>
      <NoteField item={item} change={change} placeholder="What's wrong?">
        {!item.notes && <Text style={styles.missing}>Add description</Text>}
      </NoteField>
      <ItemPhotos
        {...{ kind, item, photos, unsent, change, isBusy, size }}
        isAddFirst
        renderAdd={(add, isFull) => (
          <Touchable
            accessibilityLabel={`Add photo of ${item.name}`}
            disabled={isFull}
            onPress={add}
            style={[styles.camera, isFull && styles.locked]}
          >
            <CameraIcon size={40} color={COLOR_BLACK_200} />
          </Touchable>
        )}
      >
        {countPhotos({ item, photos }) === 0 && (
          <Text style={[styles.missing, styles.atEnd]}>Add image</Text>
        )}
      </ItemPhotos>
    </>
  );
}

const styles = StyleSheet.create({
  item: { ...ROW_LINE, gap: SPACE.small, paddingVertical: SPACE.medium },
  locked: { opacity: 0.3 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  name: { flex: 1, fontWeight: '500' },
  label: { flexDirection: 'row', justifyContent: 'space-between' },
  bold: { fontWeight: '600' },
  missing: { color: ERROR_COLOR },
  camera: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  atEnd: { marginLeft: 'auto' },
});
