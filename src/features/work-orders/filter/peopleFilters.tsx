import { OptionRow } from '@/components/lists/OptionRow';
import { SearchList } from '@/components/lists/SearchList';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { nameOf, withUnit } from '@/core/utils/text';
import {
  getAssigneesForFilter,
  getClientsForFilter,
  LIMIT_PER_QUERY,
} from '@/features/maintenance-requests/api';
import { getRequestBuildings } from '@/features/maintenance-requests/data/buildings';
import type { MaintenanceFilter } from '../records';
import { FilterPage } from './FilterPage';
import { useFilterPage } from './useFilterPage';
import { useMarks } from './useMarks';

type Search = Parameters<typeof getClientsForFilter>[0];
type Props<Person> = {
  title: string;
  placeholder: string;
  empty: { title: string; hint: string };
  load: (search: Search) => Promise<Person[]>;
  textOf: (person: Person) => string;
  chosenIn: (filter: MaintenanceFilter) => Person[] | undefined;
  toFilter: (chosen: Person[]) => Partial<MaintenanceFilter>;
};

/** A page of the filter that searches the chosen buildings, or all of the person's, for people. */
function PeopleFilter<Person extends { id: number }>({
  title,
  load,
  textOf,
  chosenIn,
  toFilter,
  ...search
}: Props<Person>) {
  const { filter, change, clear, keep } = useFilterPage();
  const { buildingIds } = filter;
  const buildings = getRequestBuildings(useAppSelector(selectUserData)).filter(
    ({ id }) => buildingIds.length === 0 || buildingIds.includes(id),
  );
  const { marked, isMarked, toggle } = useMarks(chosenIn(filter), ({ id }) => id);

  const save = () => {
    change(toFilter(marked));
    keep();
  };

  return (
    <FilterPage title={title} onClear={clear} isDisabled={marked.length === 0} onAction={save}>
      <SearchList
        {...search}
        pageSize={LIMIT_PER_QUERY}
        search={async (text, skip) => {
          // The server searches one at a time. Of several, the first page of each is enough.
          const asked = buildings.length > 1 && skip > 0 ? [] : buildings;
          const found = asked.map(({ id }) => load({ buildingId: [id], skip, search: text }));
          return (await Promise.all(found)).flat();
        }}
        idOf={({ id }) => id}
        renderRow={(person) => (
          <OptionRow
            kind="checkbox"
            text={textOf(person)}
            isChosen={isMarked(person)}
            onPress={() => toggle(person)}
          />
        )}
      />
    </FilterPage>
  );
}

export const MaintenanceClientFilter = () => (
  <PeopleFilter
    title="Resident or Apt#"
    placeholder="Search by name, surname, apt#"
    empty={{ title: 'No residents found.', hint: 'Try to search by name or unit number.' }}
    load={async (search) => (await getClientsForFilter(search)).data.clients}
    textOf={(resident) => withUnit(nameOf(resident), resident.unitNo)}
    chosenIn={({ clients }) => clients}
    toFilter={(clients) => ({ clients })}
  />
);

export const MaintenanceAssigneeFilter = () => (
  <PeopleFilter
    title="Assignee"
    placeholder="Search by name, surname"
    empty={{ title: 'No assignees found.', hint: 'Try to search by name.' }}
    load={async (search) => (await getAssigneesForFilter(search)).data.assignees}
    textOf={(person) => nameOf(person)}
    chosenIn={({ assignees }) => assignees}
    toFilter={(assignees) => ({ assignees })}
  />
);
