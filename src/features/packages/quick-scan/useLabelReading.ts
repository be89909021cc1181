import { useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { useLatest } from '@/core/requests/useLatest';
import { useAppSelector } from '@/core/store';
import { canReadLabels, findName, readLabel } from '../data/labelReading';

type Options = {
  onText: (text: string) => void;
  /** Told after the text, if the label names a resident. */
  onName: (name: string) => void;
};

/** Reads the label on a photo. Only the newest photo counts. */
export function useLabelReading({ onText, onName }: Options) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const [isReading, setIsReading] = useState(false);
  const run = useLatest();

  const end = (name?: string) => {
    setIsReading(false);
    if (name) return onName(name);
    const message = "Sorry. Resident information couldn't be found";
    showMessage({ type: 'warning', message });
  };

  const read = (uri: string) => {
    if (!canReadLabels()) return;
    setIsReading(true);
    void run(
      () => readLabel(uri),
      (text) => {
        onText(text);
        void run(
          () => findName(text, Number(buildingId)),
          end,
          () => end(),
        );
      },
      () => end(),
    );
  };
  /** The photo is gone. */
  const stop = () => {
    setIsReading(false);
    void run(
      async () => {},
      () => {},
    );
  };

  return { isReading, read, stop };
}
