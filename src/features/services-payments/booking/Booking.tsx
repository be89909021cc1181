import { useEffect, useEffectEvent } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { ServiceRequest } from './ServiceRequest';
import { useService, type GivenService } from './useService';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    Booking: { service: GivenService };
  }
}

/** Where a service is asked for, or bought in packages. */
export function Booking({ navigation, route }: ScreenProps<'Booking'>) {
  // A page that was loaded anew has no parameters any more.
  const given: GivenService | undefined = route.params?.service;
  const { service, error, reload } = useService(given);

  const leave = useEffectEvent(() => navigation.navigate(SCREEN_NAMES.APP_SERVICES));
  useEffect(() => {
    if (!given) leave();
  }, [given]);

  if (!given) return null;
  if (service) return <ServiceRequest service={service} navigation={navigation} />;
  return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
}
