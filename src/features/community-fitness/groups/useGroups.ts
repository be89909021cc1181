import { selectBuildingIdFromSession } from '@/core/building/state';
import { config } from '@/core/config';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getGroups, getPosts } from '../state/groupActions';
import { selectGroupById, selectGroups } from '../state/groups';
import { usePosts } from '../usePosts';
import { useStored } from '../useStored';

/** What a group is called in this building. */
export const useGroupWord = () =>
  useAppSelector(selectPopulatedBuilding)?.isHoa ? 'Club' : 'Group';

/** One edition calls its groups clubs in every building, where it names them as a whole. */
export function useGroupTitle() {
  const word = useGroupWord();
  return config.APP_NAME === 'Palvessa Concierge' ? 'Club' : word;
}

/** The building's groups, which the store keeps. */
export function useGroups() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const groups = useAppSelector(selectGroups);
  const load = useStored(
    (isWanted) => getGroups(Number(buildingId), isWanted),
    buildingId ? ['groups', buildingId] : null,
  );
  return { groups, ...load };
}

const PAGE = 10;

/** The posts of a group, which the store keeps, page by page. */
export function useGroupPosts(groupId: number | undefined, size = PAGE) {
  const groupById = useAppSelector(selectGroupById);
  const { posts = [] } = (groupId !== undefined && groupById(groupId)) || {};
  return usePosts({
    key: groupId === undefined ? null : ['groups/posts', groupId],
    posts,
    size,
    load: ({ skip, limit }, isWanted) => getPosts(Number(groupId), skip, limit, isWanted),
  });
}
