import { shallowEqual } from 'react-redux';
import { isTeam } from '@/core/session/roles';
import { useAppSelector } from '@/core/store';
import { listedVendors, offeredVendors } from '../vendors/offers';
import { vendorsBy } from '../vendors/registry';
import { situationOf } from '../vendors/runs';
import { useStandings } from '../vendors/standings';

const PROVIDERS = vendorsBy('logo');

export const useSituation = () => useAppSelector(situationOf, shallowEqual);

/** Which vendors the person may use here, whether they are signed in there, and to which doors. */
export function useGetProviders() {
  const situation = useSituation();
  const standings = useStandings();
  const availableProviders = offeredVendors(PROVIDERS, situation).map(({ key, vendor }) => {
    const token = vendor.marker(situation);
    const doors = vendor.doors(situation);
    const { isComing: isLoading = false, trouble } = standings[key] ?? {};
    return {
      key,
      vendor,
      token,
      doors,
      isLoading,
      trouble,
      /** Signed in there, and the vendor has said that there are no doors. */
      isEmpty: Boolean(token) && doors.length === 0 && !isLoading && !trouble,
    };
  });
  const isOfTeam = isTeam(situation.user?.user?.role);
  const all = isOfTeam ? 1 : PROVIDERS.length;
  /** The team isn't told what is missing. */
  const inTrouble = availableProviders.filter(({ trouble }) => trouble && !isOfTeam);
  const areAllIntegrationsLoggedIn = availableProviders.every(({ token }) => token);
  const areAllIntegrationsLoggedOut = !availableProviders.some(({ token }) => token);

  return {
    availableProviders,
    areAllProvidersAvailable: availableProviders.length === all,
    isAnyIntegrationLoggedIn: !areAllIntegrationsLoggedOut,
    areAllIntegrationsLoggedIn,
    areAllIntegrationsLoggedOut,
    /** Whether doors are on their way that aren't listed yet. */
    areDoorsComing: availableProviders.some(
      ({ doors, isLoading, trouble }) => isLoading && !trouble && doors.length === 0,
    ),
    /** Who gave no answer, and is asked again. Doors that are listed from before still open. */
    missing: inTrouble.filter(({ trouble, doors }) => trouble !== 'ended' && doors.length === 0),
    /** Who no longer takes the login. */
    ended: inTrouble.filter(({ trouble }) => trouble === 'ended'),
    /** Whether there is anything to list. */
    hasDoors: availableProviders.some(
      ({ vendor, doors, isEmpty }) => doors.length > 0 || (isEmpty && vendor.emptyText),
    ),
    /** The login window would have nobody to sign in to. */
    isLoginUnavailable: listedVendors(PROVIDERS, situation).every(({ vendor }) =>
      vendor.marker(situation),
    ),
    isLogoutUnavailable: !availableProviders.some(
      ({ token, trouble }) => token || trouble === 'ended',
    ),
  };
}

/** "Akuvox, Latch and Rently" */
export const namesOf = (providers: Pick<Provider, 'vendor'>[]) =>
  providers
    .map(({ vendor }) => vendor.name)
    .join(', ')
    .replace(/, ([^,]*)$/, ' and $1');

export type Provider = ReturnType<typeof useGetProviders>['availableProviders'][number];
