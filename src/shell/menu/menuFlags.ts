import { selectBuildingFeedFlags, type BuildingFeedFlags } from '@/core/building/state';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { selectIsMtPhoneAvailable } from '@/features/messaging-calls/state';

/** What decides whether an entry is in the menu: the building's switches, and some of our own. */
export type MenuFlags = BuildingFeedFlags & {
  isHoaEnabled: boolean;
  isNoHoa: boolean;
  /** Beside a social feed, the marketplace is a tab of that one's screen. */
  hasMarketplaceAlone: boolean;
  /** The building takes rent or dues through the app, or has a page for it. */
  takesPayments: boolean;
  /** The building's maintenance line can be called. */
  isMtPhoneAvailable: boolean;
};

export function useMenuFlags(): MenuFlags {
  const flags = useAppSelector(selectBuildingFeedFlags);
  const building = useAppSelector(selectPopulatedBuilding);
  const isMtPhoneAvailable = useAppSelector(selectIsMtPhoneAvailable);
  return {
    ...flags,
    isHoaEnabled: Boolean(building?.isHoa),
    isNoHoa: !building?.isHoa,
    hasMarketplaceAlone: Boolean(flags.marketplaceAvailable && !flags.socialFeed),
    takesPayments: Boolean(building?.payRentLink || building?.rentAvailable),
    isMtPhoneAvailable,
  };
}

/** The flags that must all be set. */
export type Needs = (keyof MenuFlags)[];

export const areMet = (needs: Needs | undefined, flags: MenuFlags) =>
  (needs ?? []).every((flag) => flags[flag]);
