import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { signIn } from '@/core/session/actions';
import { configureStore } from '@/core/store/configureStore';
import { http } from '@/platform/http';
import { startSandbox } from '@/testing/sandbox';
import { useMaintenanceChoices } from './useMaintenanceChoices';

test("a manager gets the chosen building's choices, never those of the one before", async () => {
  const { next } = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn('email=manager%40example.com&password=Welcome1'));
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store as never}>{children}</Provider>
  );
  const { result, rerender } = await renderHook(useMaintenanceChoices, {
    wrapper,
    initialProps: { buildingId: 1 as number | null },
  });
  expect(result.current).toMatchObject({ choices: null, isLoading: false });

  await rerender({ buildingId: 5 });
  await waitFor(() => expect(result.current.choices?.system).toBe('realPage'));
  const { key } = result.current;

  next({ path: '/api/yardi/config', status: 500, message: 'Yardi is down.' });
  await rerender({ buildingId: 7 });
  await waitFor(() => expect(result.current.error).toBe('Yardi is down.'));
  expect(result.current).toMatchObject({ choices: null, key: null, isLoading: false });

  await act(result.current.reload);
  expect(result.current).toMatchObject({ choices: { system: 'yardi' }, error: '' });
  expect(result.current.key).not.toBe(key);

  // Nobody could choose a category.
  http.send = async () => ({ status: 200, text: '{"categories": [], "prioriries": ["High"]}' });
  await act(result.current.reload);
  expect(result.current).toMatchObject({ choices: null, error: '' });
});
