import { useEffect, useState } from 'react';
import { canWait } from '@/core/session/roles';
import { DeviceStorageKeys, readRole } from '@/core/session/sessionKeys';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';

const { BUILDING_TYPE, LOGGED_IN_BUILDING_TYPE } = DeviceStorageKeys;

export const BUILDING_TYPES = Object.values(BuildingType);

/** The types with a session on this device that can be opened: those that wait, and the active one. */
async function getLoggedInStatuses() {
  // Read first: a sign-out that is still under way ends before this answers.
  const activeRole = await readRole();
  const active = await storage.getItem(LOGGED_IN_BUILDING_TYPE);
  const roles = await Promise.all(BUILDING_TYPES.map(readRole));
  return BUILDING_TYPES.filter(
    (type, index) => canWait(roles[index]) || (type === active && canWait(activeRole)),
  );
}

async function setDefaultBuildingType() {
  const stored = await storage.getItem(BUILDING_TYPE);
  const type = BUILDING_TYPES.find((each) => each === stored) ?? BuildingType.WORK;
  if (type !== stored) await storage.setItem(BUILDING_TYPE, type);
  return type;
}

/** The type that the person has chosen, here or in the menu, and the types they are signed in to. */
export function useBuildingTypes() {
  const [chosen, setChosen] = useState<BuildingType | null>(null);
  const [loggedIn, setLoggedIn] = useState<BuildingType[]>([]);

  useEffect(() => {
    const show = (statuses: BuildingType[], type: BuildingType) => {
      setLoggedIn(statuses);
      setChosen(type);
    };
    getLoggedInStatuses()
      .then(async (statuses) => show(statuses, await setDefaultBuildingType()))
      .catch(() => show([], BuildingType.WORK));
  }, []);

  const selectBuilding = (type: BuildingType) => {
    setChosen(type);
    storage.setItem(BUILDING_TYPE, type).catch(() => {});
  };

  return { chosen, loggedIn, selectBuilding };
}
