import { useEffect, useEffectEvent, useRef } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { followUp } from '@/core/requests/followUp';
import { readRole } from '@/core/session/sessionKeys';
import { useAppDispatch, useAppSelector, watchSession } from '@/core/store';
import { localNotices } from '@/platform/localNotices';
import { push, type PushMessage } from '@/platform/push';
import { messageHandler, refreshRecords, type Navigate } from './messageHandler';
import { getsPushMessages, subscribeTopics, unsubscribeTopics } from './userTopics';

/** Push messages of the signed-in person: their topics, notices in the foreground, and taps. */
export function useInitNotifications(
  navigate: Navigate,
  userId: number | null,
  accountId: number | null,
  isReady: boolean,
) {
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const isFirstSetUp = useRef(true);
  const open = useEffectEvent((message: PushMessage | null) =>
    messageHandler(message, { navigate, dispatch }),
  );

  useEffect(() => {
    let isWanted = true;
    let stopListening = () => {};

    const setUp = async () => {
      const role = await readRole();
      if (!isWanted) return;
      if (!getsPushMessages(role)) return void unsubscribeTopics();

      followUp('useInitNotificationError', async () => {
        await checkPermission();
        await subscribeTopics(role, { buildingId, accountId, userId }, () => isWanted);
      });
      await followUp('Notice channel', localNotices.createChannel);
      if (!isWanted) return;
      if (isFirstSetUp.current) {
        isFirstSetUp.current = false;
        followUp('Launch notice', () => getInitialNotification(open));
      }
      stopListening = createNotificationListeners(open);
    };

    if (isReady && userId !== null) followUp('useInitNotificationError', setUp);
    return () => {
      isWanted = false;
      stopListening();
      if (isReady) unsubscribeTopics();
    };
  }, [isReady, userId, accountId, buildingId]);
}

async function checkPermission() {
  if ((await push.getPermission()) === 'granted') return;
  // The topics are taken whatever the answer: the person may allow notices later.
  await push.requestPermission().catch(() => {
    throw new Error('No permission for firebase notifications');
  });
}

/** The notice whose tap started the app. */
async function getInitialNotification(open: (message: PushMessage | null) => void) {
  const isSameSession = watchSession();
  const message = await push.getInitialNotice();
  if (isSameSession()) open(message);
}

/** Pushed notices are reported by the push service, those that the app itself shows by the phone. */
function createNotificationListeners(open: (message: PushMessage) => void) {
  const removers = [
    push.onMessage(({ messageId = '', notification, data }) => {
      refreshRecords(data);
      followUp('Notice', () =>
        localNotices.show({
          title: notification?.title || 'Notification',
          body: notification?.body || 'You have a new message',
          data: { ...data, messageId },
        }),
      );
    }),
    push.onNoticeOpened(open),
    localNotices.onPress((data) => open({ data })),
  ];
  return () => removers.forEach((remove) => remove());
}
