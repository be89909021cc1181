import { shallowEqual } from 'react-redux';
import { isTeam } from '@/core/session/roles';
import { useAppSelector } from '@/core/store';
import { offeredVendors } from '../vendors/offers';
import { vendorsBy } from '../vendors/registry';
import { situationOf, useSigningIn } from '../vendors/runs';

const PROVIDERS = vendorsBy('logo');

export const useSituation = () => useAppSelector(situationOf, shallowEqual);

/** Which vendors the person may use here, whether they are signed in there, and to which doors. */
export function useGetProviders() {
  const situation = useSituation();
  const signingIn = useSigningIn();
  const availableProviders = offeredVendors(PROVIDERS, situation).map(({ key, vendor }) => {
    const token = vendor.marker(situation);
    const doors = vendor.doors(situation);
    const isLoading = signingIn.some(({ turn }) => turn?.key === key);
    return {
      key,
      vendor,
      token,
      doors,
      /** Signed in there, and the vendor has said that there are no doors. */
      isEmpty: Boolean(token) && doors.length === 0 && !isLoading,
    };
  });
  const all = isTeam(situation.user?.user?.role) ? 1 : PROVIDERS.length;
  const areAllIntegrationsLoggedIn = availableProviders.every(({ token }) => token);
  const areAllIntegrationsLoggedOut = !availableProviders.some(({ token }) => token);

  return {
    availableProviders,
    areAllProvidersAvailable: availableProviders.length === all,
    isAnyIntegrationLoggedIn: !areAllIntegrationsLoggedOut,
    areAllIntegrationsLoggedIn,
    areAllIntegrationsLoggedOut,
    /** Whether doors are on their way that aren't listed yet. */
    areDoorsComing: signingIn.some(
      ({ turn }) =>
        !availableProviders.some(({ key, doors }) => key === turn?.key && doors.length > 0),
    ),
    /** Whether there is anything to list. */
    hasDoors: availableProviders.some(
      ({ vendor, doors, isEmpty }) => doors.length > 0 || (isEmpty && vendor.emptyText),
    ),
    isLoginUnavailable: areAllIntegrationsLoggedIn,
    isLogoutUnavailable: areAllIntegrationsLoggedOut,
  };
}

export type Provider = ReturnType<typeof useGetProviders>['availableProviders'][number];
