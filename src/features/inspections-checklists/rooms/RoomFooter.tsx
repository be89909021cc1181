import { Button } from '@/components/Button';
import { SlowNote } from './SlowNote';

type Step = { label: string; onPress: () => void; isDisabled?: boolean };
type Props = {
  main: Step;
  /** Saves nothing. */
  other?: Step;
  isBusy: boolean;
};

/** The two ways on from a room or an item. */
export const RoomFooter = ({ main, other, isBusy }: Props) => (
  <>
    <SlowNote isBusy={isBusy} />
    <Button size="large" disabled={main.isDisabled} loading={isBusy} onPress={main.onPress}>
      {main.label}
    </Button>
    {other && (
      <Button
        isWayOut
        transparent
        size="large"
        disabled={other.isDisabled}
        loading={isBusy}
        onPress={other.onPress}
      >
        {other.label}
      </Button>
    )}
  </>
);
