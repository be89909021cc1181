import { useState } from 'react';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ServicesCostModal } from '../vehicle/ServicesCostModal';

/** What a resident can do beside looking at the car. */
export function ParkingActions({ buildingId }: { buildingId: number | null }) {
  const [isCostShown, setIsCostShown] = useState(false);
  return (
    <ScrollViewFooter>
      <Button bordered size="large" onPress={() => setIsCostShown(true)}>
        Get familiar with Services Cost
      </Button>
      <ServicesCostModal
        buildingId={buildingId}
        isModalOpen={isCostShown}
        onCloseModal={() => setIsCostShown(false)}
      />
    </ScrollViewFooter>
  );
}
