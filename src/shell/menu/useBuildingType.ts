import { useEffect, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { switchBuildingType } from '@/core/session/actions';
import { canWait } from '@/core/session/roles';
import { DeviceStorageKeys, readRole } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { selectUserData } from '@/core/session/state';
import { dropPendingAnswers, useAppDispatch, useAppSelector } from '@/core/store';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';

/** PLAY needs no session of its own. */
const isAlreadyLoggedInWithBuildingType = async (type: BuildingType) =>
  type === BuildingType.PLAY || canWait(await readRole(type));

/** The kind of building whose session is open, and the way into the session of another kind. */
export function useBuildingType() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const [selected, setSelected] = useState<BuildingType | null>(null);

  useEffect(() => {
    const take = (stored: string | null) => setSelected(stored as BuildingType | null);
    storage.getItem(DeviceStorageKeys.BUILDING_TYPE).then(take, () => {});
  }, [user]);

  /** Where there is no session to go on with, the sign-in screen opens on the new kind. */
  async function redirectToMainScreen(type: BuildingType) {
    if (type === selected) return;
    try {
      const hasSession = await isAlreadyLoggedInWithBuildingType(type);
      await storage.setItem(DeviceStorageKeys.BUILDING_TYPE, type);
      // Ending this session first keeps its late answers out of the next one.
      dispatch(endSession({ keepsKeys: true }));
      dropPendingAnswers();
      if (hasSession) await dispatch(switchBuildingType(type));
    } catch (failure) {
      showMessage({ type: 'warning', message: failureText(failure) });
    }
  }

  return { selected, redirectToMainScreen };
}
