import { endsWithin } from '@/core/requests/endsWithin';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector, type AsyncAction } from '@/core/store';
import type {
  MaintenanceChoices,
  MaintenanceIntegration,
  MaintenanceIntegrationConfig,
} from '../records';
import {
  getMaintenanceRequestsEntrataConfig,
  getMaintenanceRequestsRealPageConfig,
  getMaintenanceRequestsResmanConfig,
  getMaintenanceRequestsSalesforceConfig,
  getMaintenanceRequestsYardiConfig,
} from '../state/requestActions';
import { getMaintenanceIntegration, getRequestBuilding, isManagement } from './buildings';

type Load = (
  buildingId: number,
  propertyId?: string | null,
) => AsyncAction<MaintenanceIntegrationConfig>;

const LOADS: Record<MaintenanceIntegration, Load> = {
  realPage: getMaintenanceRequestsRealPageConfig,
  entrata: getMaintenanceRequestsEntrataConfig,
  yardi: getMaintenanceRequestsYardiConfig,
  salesforce: getMaintenanceRequestsSalesforceConfig,
  resman: getMaintenanceRequestsResmanConfig,
};

/** Every request to the system needs something from each of these lists. */
const NEEDED: Record<MaintenanceIntegration, string[]> = {
  realPage: ['categories', 'problems', 'issues'],
  entrata: ['problems', 'locations'],
  yardi: ['categories', 'prioriries'],
  salesforce: ['categories'],
  resman: ['categories', 'areas', 'priorities'],
};

type Target = {
  /** The building that staff or a manager chose. */
  buildingId?: number | null;
  /** Of the resident or unit that they chose. */
  entrataPropertyId?: string | null;
  /**
   * Only to name what was chosen before, which RealPage alone stores as ids. All cards and pages share
   * what the first one has loaded.
   */
  isForNames?: boolean;
};

type Offer = { choices: MaintenanceChoices; key: string };

/** These systems are slow at times, but a burst pipe can't wait for them. */
const LIMIT = 15_000;

/**
 * What the request form offers, for the system that the request goes to. The choices of another
 * building never stand in for them. Null means a plain request: there is no system, or it told
 * nothing, in which case `error` says why and `reload` tries again. While `isLoading`, nothing can be
 * sent. `key` stands for all that is offered: if it is another one afterwards, what was chosen before
 * has to start anew.
 */
export function useMaintenanceChoices({
  buildingId,
  entrataPropertyId,
  isForNames = false,
}: Target = {}) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const building = getRequestBuilding(user, buildingId);
  const system = getMaintenanceIntegration(user, buildingId);

  const property = isManagement(user?.user?.role) ? entrataPropertyId : user?.entrataPropertyId;
  const propertyId = system === 'entrata' ? property : undefined;
  const isWanted = system && (!isForNames || system === 'realPage');
  const question = [system, building?.id, propertyId].join('/');
  const key = isForNames ? (['maintenanceChoices', question] as const) : question;

  const { data, error, isLoading, reload } = useRequest<Offer | null>(
    async (known) => {
      if (isForNames && known) return known;
      if (!system || !building) return null;
      const config = await endsWithin(LIMIT, dispatch(LOADS[system](building.id, propertyId)));
      const choices = { system, config } as MaintenanceChoices;
      const lists = config as Record<string, { data?: unknown[]; length?: number } | undefined>;
      const isFilled = (name: string) => (lists[name]?.data ?? lists[name])?.length;
      // Entrata may have no categories at all, but nobody can choose one from an empty list.
      const needed = lists.categories ? ['categories', ...NEEDED[system]] : NEEDED[system];
      const isOfUse = isForNames ? Object.keys(config).length > 0 : needed.every(isFilled);
      return isOfUse ? { choices, key: JSON.stringify(choices) } : null;
    },
    isWanted ? key : null,
  );
  return {
    choices: data?.choices ?? null,
    key: data?.key ?? null,
    error: data ? '' : error,
    isLoading,
    reload,
  };
}
