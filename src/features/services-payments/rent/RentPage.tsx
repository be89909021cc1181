import { OpensOutside } from '@/components/viewers/OpensOutside';
import { PageView } from '@/components/viewers/PageView';
import { mayShow, toPageAddress } from '@/core/links/pageAddress';
import { useReward } from '@/features/loyalty-rewards';

/** The building's own page for rent. Opening it can earn points. */
export function RentPage({ link }: { link: string }) {
  const reward = useReward('pay-rent:fulfill');
  const address = toPageAddress(link);

  return mayShow(address) ? (
    <PageView
      uri={address}
      accessibilityLabel="Rent"
      onNavigationStateChange={() => reward.complete()}
    />
  ) : (
    <OpensOutside address={address} onOpened={() => reward.complete()} />
  );
}
