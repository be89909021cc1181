import type { ScreenProps } from '@/core/navigation';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { RentBalance } from './RentBalance';
import { RentPage } from './RentPage';

/** Rent, or the dues of an association. Some buildings have a page of their own for it. */
export function Payments({ navigation }: ScreenProps<'PAYMENTS'>) {
  const building = useAppSelector(selectPopulatedBuilding);
  if (building?.payRentLink) return <RentPage link={building.payRentLink} />;
  return building?.rentAvailable ? <RentBalance navigation={navigation} /> : null;
}
