import type { UnknownAction } from 'redux';
import { ApiService } from '@/core/api/ApiService';
import { rootReducer, type AppDispatch, type RootState } from '@/core/store';
import { CHECKLISTS_ACTION_TYPES as TYPES, selectChecklists } from '../state/checklists';
import { getChecklists } from './actions';

test('a list that was asked for before a save does not bring back what was there before it', async () => {
  let state = rootReducer(undefined, {
    type: TYPES.SET_CHECKLISTS,
    data: [{ id: 1 }],
  }) as RootState;
  const dispatch = (action: UnknownAction) => {
    state = rootReducer(state, action) as RootState;
  };
  const saved = { id: 1, name: 'Welcome', status: 'Started' };
  const answer = (checklist: object) => ({ data: { checklists: [checklist] }, status: 200 });
  jest
    .spyOn(ApiService, 'get')
    .mockImplementationOnce(async () => {
      dispatch({ type: TYPES.UPDATE_CHECKLIST, data: saved });
      return answer({ id: 1, status: 'Not Started' }) as never;
    })
    .mockResolvedValue(answer(saved) as never);

  await getChecklists()(dispatch as unknown as AppDispatch, () => state);
  expect(selectChecklists(state)).toEqual([saved]);
});
