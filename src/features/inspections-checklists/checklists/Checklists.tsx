import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { COLOR_BASE_WHITE, SPACE } from '@/components/theme/tokens';
import { selectBuildingData } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { forgetDraftsOf } from '@/core/forms/drafts';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { moveOnTo } from '@/core/navigation/moveOn';
import { useStoredList } from '@/core/requests/useStoredList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import background from '@/Resources/Img/checklistsBackground.png';
import type { AssignedChecklist } from '../records';
import { inTurn } from '../rooms/inTurn';
import { Progress } from '../rooms/Progress';
import { selectChecklists } from '../state/checklists';
import { getChecklists, setCurrentlyInCheck } from './actions';
import { ChecklistRow } from './ChecklistRow';
import { RevisionRequestConfirmation } from './RevisionRequestConfirmation';
import { isStartable } from './status';
import { changeChecklist } from './work';

/** The tasks that a resident has been given, and how far they are. */
export function Checklists({ navigation }: ScreenProps<'Tasks'>) {
  const dispatch = useAppDispatch();
  const reward = useReward('checklists:complete');
  const building = useAppSelector(selectBuildingData);
  const list = useStoredList(selectChecklists, getChecklists, ['checklists']);
  const checklists = list.items;
  const [sentBack, setSentBack] = useState<AssignedChecklist>();
  const [isAsking, setIsAsking] = useState(false);

  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    // What was entered there can't be reached from here any more.
    const closed = checklists.filter(({ status }) => !isStartable(status));
    closed.forEach(({ id }) => forgetDraftsOf(`checklist ${id}`));
  }, [isFocused, checklists]);

  const open = (checklist: AssignedChecklist, revisionMode: boolean) => {
    dispatch(setCurrentlyInCheck(checklist));
    navigation.navigate('ChecklistInspection', { revisionMode, checklistId: checklist.id });
  };

  const finishPage = async ({ id }: AssignedChecklist) => {
    await inTurn({ kind: 'checklist', id }, () =>
      dispatch(changeChecklist(id, (latest) => ({ ...latest, status: 'Completed' }))),
    );
    reward.complete(() => {
      if (NavigationService.topScreen() !== SCREEN_NAMES.APP_WEB_VIEWER) {
        return showMessage({ type: 'success', message: 'Your task is completed.' });
      }
      moveOnTo(navigation, [SCREEN_NAMES.APP_WEB_VIEWER], 'Tasks');
    });
  };

  const start = (checklist: AssignedChecklist) => {
    if (!checklist.publicGridUrl) return open(checklist, false);
    navigation.navigate(SCREEN_NAMES.APP_WEB_VIEWER, {
      name: 'Public Grid',
      link: checklist.publicGridUrl,
      onAction: () => finishPage(checklist),
    });
  };

  const done = checklists.filter(({ status }) => !isStartable(status)).length;
  const picture = building?.image ? { uri: getBuildingFileLink(building.image) } : background;
  return (
    <>
      <PagedList
        list={list}
        style={styles.screen}
        ListHeaderComponent={
          <>
            <Image source={picture} style={styles.picture} />
            {/* Nothing is known of the progress where nothing could be loaded. */}
            {(checklists.length > 0 || !list.error) && (
              <View style={styles.panel}>
                <Progress value={checklists.length > 0 ? (done * 100) / checklists.length : 0} />
              </View>
            )}
          </>
        }
        emptyText="You don’t have any assigned tasks."
        renderItem={(checklist) => (
          <ChecklistRow
            checklist={checklist}
            isLoading={list.loading !== null}
            onStart={() => start(checklist)}
            onUpdate={() => {
              setSentBack(checklist);
              setIsAsking(true);
            }}
          />
        )}
      />
      <RevisionRequestConfirmation
        isVisible={isAsking}
        additionalNote={sentBack?.revisionRequestNote ?? ''}
        onCancel={() => setIsAsking(false)}
        onConfirm={() => {
          setIsAsking(false);
          if (sentBack) open(sentBack, true);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_BASE_WHITE },
  picture: { width: '100%', height: 240 },
  panel: { padding: SPACE.large },
});
