import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { endSession } from '@/core/session/signOut';
import type { SurveyRecord } from '@/features/home-building/records';
import { setSurvey } from '@/features/home-building/state/survey';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { useDueWindows } from './useDueWindows';

const survey = (id: number, question?: string): SurveyRecord => ({ id, type: 'Rating', question });
const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store as never}>{children}</Provider>
);

test('only a notice of another survey takes the place of the one that is open', async () => {
  const { world } = startSandbox();
  await signInAs('resident');
  const { result } = await renderHook(useDueWindows, { wrapper });
  const tapNotice = (tapped: SurveyRecord) => act(async () => store.dispatch(setSurvey(tapped)));

  await tapNotice(survey(7));
  expect(result.current.survey).toBeNull();

  const open = survey(8, 'How was it?');
  await tapNotice(open);
  await tapNotice({ ...open });
  world.buildings[0].offeredSurvey = 1;
  await act(() => result.current.checkSurvey());
  expect(result.current.survey).toBe(open);

  await tapNotice(survey(9, 'And today?'));
  expect(result.current.survey?.id).toBe(9);

  await act(async () => result.current.setSurvey(null));
  await act(() => result.current.checkSurvey());
  await waitFor(() => expect(result.current.survey?.id).toBe(1));
  await act(() => store.dispatch(endSession()));
});
