import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { initialRootState } from '@/core/store';
import { configureStore } from '@/core/store/configureStore';
import { setNotifications } from '@/features/home-building/state/portal';
import { TwilioService } from '@/features/messaging-calls/data/TwilioService';
import { setUnreadConversationIds } from '@/features/messaging-calls/state';
import {
  addRequestsPage,
  updateFilterProperties,
} from '@/features/work-orders/state/maintenanceRequestsFilter';
import type { ConversationsClient } from '@/platform/conversations';
import { secrets } from '@/platform/secrets';
import { keepToken } from '../vendors/keptLogins';
import { setSaltoDigitalKey } from './keylessAccess';
import { setCoolAutomationAccessToken } from './smartHome';

test('a door login that is being stored is gone after a sign-out', async () => {
  const { setItem } = secrets;
  const slow = jest.spyOn(secrets, 'setItem').mockImplementation(async (...item) => {
    await new Promise((resolve) => setTimeout(resolve, 30));
    return setItem(...item);
  });
  const keeping = keepToken(1, 'akuvox', 'secret');
  await configureStore().store.dispatch(endSession());
  await keeping;
  expect(await secrets.getItem(DeviceStorageKeys.DOOR_LOGINS)).toBeNull();
  slow.mockRestore();
});

test('nobody inherits the keys, chats, notices and work orders of the last person', async () => {
  const { store } = configureStore();
  const shutdown = jest.fn(async () => {});
  TwilioService.conversationsClient = Promise.resolve(
    Object.assign({} as ConversationsClient, { shutdown }),
  );
  store.dispatch(setSaltoDigitalKey('key'));
  store.dispatch(setCoolAutomationAccessToken('token'));
  store.dispatch(setUnreadConversationIds('57_PMT'));
  store.dispatch(setNotifications([{ id: 1, title: '', createdAt: '', isOpen: true }]));
  store.dispatch(addRequestsPage({ maintenanceRequestsPending: [{ id: 1 }] }));
  store.dispatch(updateFilterProperties({ buildingIds: [1] }));

  await store.dispatch(endSession());
  const { keylessAccess, smartHome, chat, portal, maintenanceRequestsFilter } = store.getState();
  const initial = initialRootState();
  expect(keylessAccess).toEqual(initial.keylessAccess);
  expect(smartHome).toEqual(initial.smartHome);
  expect(chat).toEqual(initial.chat);
  expect(portal).toEqual(initial.portal);
  expect(maintenanceRequestsFilter).toMatchObject({
    maintenanceRequestsPending: [],
    filter: { buildingIds: [] },
  });
  expect(shutdown).toHaveBeenCalled();
  expect(TwilioService.conversationsClient).toBeNull();
});
