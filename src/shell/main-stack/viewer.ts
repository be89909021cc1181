import { selectBuildingFeedFlags } from '@/core/building/state';
import { config } from '@/core/config';
import type { UserRole } from '@/core/session/records';
import { selectPopulatedBuilding, selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';

/** Who looks at the screens, and in which building. Some screens and headers depend on it. */
export type Viewer = {
  role: UserRole | null;
  /** A resident whose building has a chat. */
  canChat: boolean;
  isHoa: boolean;
  hasClubs: boolean;
  hasMarketplace: boolean;
  hasSocialFeed: boolean;
};

export function useViewer(): Viewer {
  const role = useAppSelector(selectUserRole);
  const flags = useAppSelector(selectBuildingFeedFlags);
  const isHoa = Boolean(useAppSelector(selectPopulatedBuilding)?.isHoa);
  return {
    role,
    canChat: role === 'Client' && Boolean(flags.chatAvailable),
    isHoa,
    hasClubs: isHoa || config.APP_NAME === 'Palvessa Concierge',
    hasMarketplace: Boolean(flags.marketplaceAvailable),
    hasSocialFeed: Boolean(flags.socialFeed),
  };
}
