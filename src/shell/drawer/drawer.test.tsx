import { act } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { press, see, type } from '@/testing/person';

afterEach(endMessaging);

test('the menu asks before it closes a page with unsaved work, also one that lies below others', async () => {
  startChats();
  await openScreen('staff', SCREEN_NAMES.APP_MAINTENANCE);
  await act(() => NavigationService.push('MAINTENANCE_REQUEST_NOTES', { maintenanceId: 901 }));
  await press('Leave a note');
  await type('Note', 'The valve is ordered.');
  // As a tapped notice does.
  await act(() => NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOMS));
  await press(/^Menu/);
  await press('Maintenance', 'menuitem');
  await see("This isn't saved yet. Leave without it?");
  expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_CHAT_ROOMS);
  await press('Leave');
  expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_MAINTENANCE);
});
