import { useState } from 'react';
import { usePagedList } from '@/core/requests/usePagedList';
import { loadResidents, residentId } from './data/residents';

/** The building's residents, for a list with a search field. */
export function useResidents() {
  const [search, setSearch] = useState('');
  const list = usePagedList((page) => loadResidents(search, page), search, { idOf: residentId });
  return { list, setSearch };
}
