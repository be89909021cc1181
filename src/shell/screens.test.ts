import { act } from '@testing-library/react-native';
import { SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { startSandbox } from '@/testing/sandbox';
import { screens } from './screens';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

test('the code of every screen loads', async () => {
  startSandbox();
  await openScreen('resident', SCREEN_NAMES.APP_FAQ);
  const missing: string[] = [];
  await act(async () => {
    for (const [name, screen] of Object.entries(screens)) {
      if ('preload' in screen && !(await screen.preload())) missing.push(name);
    }
  });
  expect(missing).toEqual([]);
  await leaveApp();
});
