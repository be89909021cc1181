import { useEffect, useState } from 'react';
import { DeviceStorageKeys, readRole } from '@/core/session/sessionKeys';
import { useAreSessionsMoving } from '@/core/session/sessionMoves';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';

const { BUILDING_TYPE, LOGGED_IN_BUILDING_TYPE } = DeviceStorageKeys;

export const BUILDING_TYPES = Object.values(BuildingType);

/** The types with a session on this device: the active one's, and one that waits. */
async function getLoggedInStatuses() {
  const active = await storage.getItem(LOGGED_IN_BUILDING_TYPE);
  const roles = await Promise.all(
    BUILDING_TYPES.map((type) =>
      // An active session may have ended without its type being forgotten.
      type === active ? readRole() : storage.getItem(`@session${type}_role`),
    ),
  );
  return BUILDING_TYPES.filter((_, index) => roles[index]);
}

async function setDefaultBuildingType() {
  const stored = await storage.getItem(BUILDING_TYPE);
  const type = BUILDING_TYPES.find((each) => each === stored) ?? BuildingType.WORK;
  await storage.setItem(BUILDING_TYPE, type);
  return type;
}

/** The type that the person has chosen, here or in the menu, and the types they are signed in to. */
export function useBuildingTypes() {
  const areSessionsMoving = useAreSessionsMoving();
  const [chosen, setChosen] = useState<BuildingType | null>(null);
  const [loggedIn, setLoggedIn] = useState<BuildingType[]>([]);

  useEffect(() => {
    if (areSessionsMoving) return;
    let isWanted = true;
    const show = (type: BuildingType, statuses: BuildingType[]) => {
      if (!isWanted) return;
      setLoggedIn(statuses);
      setChosen(type);
    };
    Promise.all([setDefaultBuildingType(), getLoggedInStatuses()]).then(
      ([type, statuses]) => show(type, statuses),
      () => show(BuildingType.WORK, []),
    );
    return () => {
      isWanted = false;
    };
  }, [areSessionsMoving]);

  const selectBuilding = (type: BuildingType) => {
    if (areSessionsMoving) return;
    setChosen(type);
    storage.setItem(BUILDING_TYPE, type).catch(() => {});
  };

  return { chosen, loggedIn, areSessionsMoving, selectBuilding };
}
