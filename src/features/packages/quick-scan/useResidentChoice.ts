import { useState } from 'react';
import type { ResidentSummary } from '../data/residents';
import { useResidents } from '../useResidents';

/** The residents to choose from, and the one that is chosen. */
export function useResidentChoice() {
  const { residents, search, setSearch, ...list } = useResidents();
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState<ResidentSummary | null>(null);
  /** The name on a label, until its residents are there. */
  const [awaited, setAwaited] = useState('');

  const isChosen = (one: ResidentSummary) => one.clientId === chosen?.clientId;
  const isListed = residents.some(isChosen);
  if (awaited && awaited === search && !list.loading && !list.error) {
    setAwaited('');
    // The package before this one was for somebody else.
    if (!isListed) setChosen(null);
  }

  return {
    ...list,
    // Whoever is chosen stays in sight, whatever else is searched for.
    residents: chosen && !isListed ? [chosen, ...residents] : residents,
    chosen,
    choose: setChosen,
    text,
    setText,
    setSearch,
    searchFor(name: string) {
      setText(name);
      setSearch(name);
      setAwaited(name);
    },
    clearSearch() {
      setText('');
      setSearch('');
    },
  };
}
