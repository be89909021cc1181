import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { leave, type ScreenProps } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { useRequest } from '@/core/requests/useRequest';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { isSame } from '@/core/utils/isSame';
import { editCheckInPasses, getVisit } from '../api';
import type { GuestPassVisit, Party } from '../records';
import { ActivityLogs } from './ActivityLogs';
import { PassPage } from './PassPage';
import { usePassParty } from './usePassParty';

const partyOf = ({ guestCount, householdMembers }: GuestPassVisit): Party => ({
  guestCount,
  householdMembersIds: (householdMembers ?? []).flatMap(({ clientId }) => clientId?.id ?? []),
});

type Props = ScreenProps<'PassDetails'> & { visit: GuestPassVisit };

/** Corrects a past check-in. */
export function PassVisit({ navigation, route: { params }, visit }: Props) {
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const saveOver = useSaveOver<Party>();
  const read = async () => partyOf(await getVisit(visit, buildingId));
  const { data: present = partyOf(visit) } = useRequest(read, ['visits', 'party', visit.id], {
    initial: partyOf(visit),
  });
  /** The party with which the correction began. */
  const [shown, setShown] = useState<Party>();
  const known = shown ?? present;
  const { pass, wanted, setWanted, tellRefusal } = usePassParty(params, known);

  const edit = () => {
    setShown(present);
    setWanted(present);
  };
  const { submit, isSubmitting } = useSubmit(
    async () => {
      const send = (newest: Party) =>
        editCheckInPasses(newest, visit.id).catch(
          tellRefusal('Unable to edit. Please try again later.'),
        );
      await saveOver({ shown: known, wanted, read, send }).catch((failure) => {
        // The log tells what somebody else has done.
        outdated('visits');
        throw failure;
      });
      showMessage({ type: 'success', message: 'Operation successful' });
      leave(navigation);
    },
    { about: `visit ${visit.id}` },
  );

  return (
    <PassPage
      pass={pass}
      party={shown ? wanted : present}
      setParty={setWanted}
      guestsInside={known.guestCount}
      isLocked={!shown || isSubmitting}
      action={
        !shown && (
          <Button bordered onPress={edit} style={styles.edit}>
            <PencilSimpleIcon size={20} color={COLOR_PRIMARY} />
            Edit
          </Button>
        )
      }
      footer={
        <Button
          size="large"
          disabled={!shown || isSame(wanted, shown)}
          loading={isSubmitting}
          onPress={submit}
        >
          Save Changes
        </Button>
      }
    >
      <ActivityLogs visitId={visit.id} />
    </PassPage>
  );
}

const styles = StyleSheet.create({ edit: { gap: SPACE.small } });
