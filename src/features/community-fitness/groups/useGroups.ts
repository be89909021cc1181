import { selectBuildingIdFromSession } from '@/core/building/state';
import { config } from '@/core/config';
import { useRequest } from '@/core/requests/useRequest';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { GROUP_POSTS, GROUPS } from '../api/groups';
import { getGroups, getPosts } from '../state/groupActions';
import { selectGroupById, selectGroups } from '../state/groups';
import { usePosts } from '../usePosts';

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
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const groups = useAppSelector(selectGroups);
  const load = useRequest(
    () => dispatch(getGroups(Number(buildingId))),
    buildingId && [GROUPS, buildingId],
  );
  return { groups, ...load };
}

const PAGE = 10;

/** The posts of a group, which the store keeps, page by page. */
export function useGroupPosts(groupId: number | undefined) {
  const dispatch = useAppDispatch();
  const groupById = useAppSelector(selectGroupById);
  const { posts = [], stretch } = (groupId !== undefined && groupById(groupId)) || {};
  return usePosts({
    key: groupId === undefined ? null : [GROUP_POSTS, groupId],
    held: { posts, stretch },
    size: PAGE,
    load: (skip) => dispatch(getPosts(Number(groupId), skip, PAGE)),
  });
}
