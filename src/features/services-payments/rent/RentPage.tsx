import { useState } from 'react';
import { OpensOutside } from '@/components/viewers/OpensOutside';
import { PageView } from '@/components/viewers/PageView';
import { mayShow, toPageAddress } from '@/core/links/pageAddress';
import { useAppDispatch } from '@/core/store';
import {
  completeRewardActivity,
  DialogNotification,
  useAvailableRewardPoints,
} from '@/features/loyalty-rewards';

/** The building's own page for rent. Opening it can earn points. */
export function RentPage({ link }: { link: string }) {
  const dispatch = useAppDispatch();
  const reward = useAvailableRewardPoints('pay-rent:fulfill');
  const [congratulation, setCongratulation] = useState('');
  const address = toPageAddress(link);

  const complete = () => void dispatch(completeRewardActivity(reward, setCongratulation));

  return (
    <>
      {mayShow(address) ? (
        <PageView uri={address} accessibilityLabel="Rent" onNavigationStateChange={complete} />
      ) : (
        <OpensOutside address={address} onOpened={complete} />
      )}
      <DialogNotification text={congratulation} onClose={() => setCongratulation('')} />
    </>
  );
}
