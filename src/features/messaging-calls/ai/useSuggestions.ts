import { useRef, useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { improveTextByAI } from '../api';
import type { WritingOption } from '../data/writingOptions';

export type Suggestion = { response: string; option: WritingOption };

const CHARACTERS_LIMIT = 70;

/** The writer's suggestions in the order in which they arrive. */
export function useSuggestions(inputText: string, residentMessage: string) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const chatRole = useAppSelector(selectUserRole);
  const [responses, setResponses] = useState<Suggestion[]>([]);
  /** Unknown until the first answer. */
  const [suggestionsLeft, setSuggestionsLeft] = useState<number>();
  /** Each suggestion counts, so a second press waits; other options can be asked for meanwhile. */
  const asked = useRef(new Set<string>());
  const [isWorking, setIsWorking] = useState(false);

  const ask = async (option: WritingOption) => {
    const { guidelineShort, guidelineLong: instruction } = option;
    if (asked.current.has(guidelineShort)) return;
    asked.current.add(guidelineShort);
    setIsWorking(true);
    try {
      const { data } = await improveTextByAI({
        buildingId,
        inputText,
        instruction,
        charactersLimit: CHARACTERS_LIMIT,
        chatRole,
        residentMessage,
      });
      setSuggestionsLeft(data.suggestionsLeft);
      setResponses((before) => [...before, { response: data.updated, option }]);
    } catch (failure) {
      showMessage({ type: 'warning', message: failureText(failure) });
    } finally {
      asked.current.delete(guidelineShort);
      setIsWorking(asked.current.size > 0);
    }
  };

  return { responses, suggestionsLeft, isWorking, ask };
}
