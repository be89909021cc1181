import { shallowEqual } from 'react-redux';
import { isTeam } from '@/core/session/roles';
import { useAppSelector } from '@/core/store';
import { offeredVendors } from '../vendors/offers';
import type { VendorKey } from '../vendors/registry';
import { situationOf } from '../vendors/runs';

/** All vendors, in the order in which their logos stand beside the login. */
export const PROVIDERS: VendorKey[] = [
  'butterflymx',
  'latch',
  'brivo',
  'dormakaba',
  'openpath',
  'rently',
  'salto',
  'akuvox',
  'saltoSpace',
  'swiftlane',
  'remotelock',
  'twon',
];

export const useSituation = () => useAppSelector(situationOf, shallowEqual);

/** Which vendors the person may use here, whether they are signed in there, and to which doors. */
export function useGetProviders() {
  const situation = useSituation();
  const availableProviders = offeredVendors(PROVIDERS, situation).map(({ key, vendor }) => ({
    key,
    vendor,
    token: vendor.marker(situation),
    doors: vendor.doors(situation),
  }));
  const all = isTeam(situation.user?.user?.role) ? 1 : PROVIDERS.length;
  const areAllIntegrationsLoggedIn = availableProviders.every(({ token }) => token);
  const areAllIntegrationsLoggedOut = !availableProviders.some(({ token }) => token);

  return {
    availableProviders,
    areAllProvidersAvailable: availableProviders.length === all,
    isAnyIntegrationLoggedIn: !areAllIntegrationsLoggedOut,
    areAllIntegrationsLoggedIn,
    areAllIntegrationsLoggedOut,
    /** Whether there is anything to list. */
    hasDoors: availableProviders.some(
      ({ vendor, token, doors }) => doors.length > 0 || (token && vendor.emptyText),
    ),
    isLoginUnavailable: areAllIntegrationsLoggedIn,
    isLogoutUnavailable: areAllIntegrationsLoggedOut,
  };
}

export type Provider = ReturnType<typeof useGetProviders>['availableProviders'][number];
