import type { ScreenProps } from '@/core/navigation';
import type { GuestPassDetailsData, GuestPassVisit } from '../records';
import { PassCheckIn } from './PassCheckIn';
import { PassVisit } from './PassVisit';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The pass that the code has led to; with a visit, that is corrected, else a new one begins. */
    PassDetails: { detailsData: GuestPassDetailsData; code: string; visit?: GuestPassVisit };
  }
}

export function GuestPassDetails(screen: ScreenProps<'PassDetails'>) {
  const { visit } = screen.route.params;
  return visit ? <PassVisit {...screen} visit={visit} /> : <PassCheckIn {...screen} />;
}
