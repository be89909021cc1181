import type { BuildingRecord } from '@/core/building/records';
import type { UserRecord } from '@/core/session/records';
import type { MaintenanceIntegration } from '../records';

type User = UserRecord | null;

/** Who files requests for others and works on them. */
export const isManagement = (role?: string | null) =>
  role === 'PropertyManager' || role === 'Staff' || role === 'ShiftManager';

function getBuildingRecords(user: User): BuildingRecord[] {
  if (!user?.user) return [];
  const own = typeof user.buildingId === 'object' ? user.buildingId : null;
  return user.user.role === 'ShiftManager' && own ? [own] : (user.buildingIds ?? []);
}

export const getBuildingIds = (user: User) => getBuildingRecords(user).map(({ id }) => id);

/** The buildings that staff and managers work for. */
export const getBuildings = (user: User) =>
  getBuildingRecords(user).map((building) => ({
    id: building.id,
    name: building.name,
    /** Then it has priorities and phases to filter by. */
    isYardiProperty: Boolean(building.yardiManagementId && building.yardiPropertyId),
    yardiPropertyId: building.yardiPropertyId,
    realPagePropertyId: building.realPagePropertyId,
    entrataPropertyId: building.entrataPropertyId,
    salesforcePropertyId: building.salesforcePropertyId,
    resmanPropertyId: building.resmanPropertyId,
    resmanAccountId: building.resmanAccountId,
  }));
export type MaintenanceBuilding = ReturnType<typeof getBuildings>[number];

/** Where somebody can file a request. Residents and staff without a list have one, their own. */
export function getRequestBuildings(user: User): BuildingRecord[] {
  const buildings = isManagement(user?.user?.role) ? getBuildingRecords(user) : [];
  const own = user?.buildingId;
  if (buildings.length > 0 || !own) return buildings;
  return [typeof own === 'object' ? own : { id: own, name: '' }];
}

/** The building that was chosen for a request, or the only one. */
export function getRequestBuilding(user: User, chosenId?: number | null) {
  const buildings = getRequestBuildings(user);
  return buildings.length === 1 ? buildings[0] : buildings.find(({ id }) => id === chosenId);
}

type System = {
  /** What a building needs to have it. */
  building: (keyof BuildingRecord)[];
  /** A resident has to be known there. */
  resident: keyof UserRecord;
};

/** The first one counts. */
const SYSTEMS: Record<MaintenanceIntegration, System> = {
  realPage: { building: ['realPagePropertyId'], resident: 'realPageId' },
  entrata: { building: ['entrataPropertyId'], resident: 'entrataId' },
  yardi: { building: ['yardiPropertyId'], resident: 'yardiId' },
  salesforce: { building: ['salesforcePropertyId'], resident: 'salesforceId' },
  resman: {
    building: ['resmanPropertyId', 'resmanAccountId', 'resmanManagementId'],
    resident: 'resmanId',
  },
};

function usesSystem(user: User, building: BuildingRecord, system: MaintenanceIntegration) {
  const needed = SYSTEMS[system];
  const isKnown = isManagement(user?.user?.role) || Boolean(user?.[needed.resident]);
  return isKnown && needed.building.every((field) => building[field]);
}

/**
 * The property-management system that a request goes to, or null for a plain one. Everything about a
 * request follows it: rows, steps, checks and what is sent. `useMaintenanceChoices` adds its choices.
 */
export function getMaintenanceIntegration(user: User, chosenId?: number | null) {
  const building = getRequestBuilding(user, chosenId);
  const systems = Object.keys(SYSTEMS) as MaintenanceIntegration[];
  return (building && systems.find((system) => usesSystem(user, building, system))) ?? null;
}

/** Whether a resident has service requests in Salesforce beside the others. */
export function hasSalesforceRequests(user: User) {
  const building = getRequestBuilding(user);
  return Boolean(building && usesSystem(user, building, 'salesforce'));
}

/** They tell apart the buildings of somebody who works for several. */
export const colorsArray = [
  '#5857E7',
  '#DE7A32',
  '#AA32DE',
  '#24B7A6',
  '#2F9DCC',
  '#F25F5C',
  '#6D4C41',
  '#8D6E00',
  '#4E8418',
  '#9C27B0',
  '#B85A00',
  '#2196F3',
  '#E91E63',
  '#4CAF50',
  '#00BCD4',
];

/** Black for the sixteenth building, and for one of somebody else. */
export const getBuildingColor = (buildingIds: number[], id?: number) =>
  colorsArray[buildingIds.findIndex((one) => one === id)] ?? 'black';
