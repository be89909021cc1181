import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { BuildingRecord } from '@/core/building/records';
import { setBuilding } from '@/core/building/state';
import { NavigationService } from '@/core/navigation';
import { configureStore } from '@/core/store/configureStore';
import type { NotificationRecord } from '@/features/home-building/records';
import { setNotifications } from '@/features/home-building/state/portal';
import { setLoyaltySettings } from '@/features/loyalty-rewards/state/loyalty';
import { REWARDS_ACTION_TYPES } from '@/features/loyalty-rewards/state/rewards';
import { NotificationBell } from '../NotificationBell';
import { ListItem } from './ListItem';

const { store } = configureStore();
const activity = { alias: 'pay-rent:fulfill', points: 150, actionDescription: 'Earn ${points}' };

test('tells on the rent row alone what paying earns, once that is known', async () => {
  const onPress = jest.fn();
  await render(
    <Provider store={store}>
      <ListItem text="Pay Rent" onPress={onPress} />
      <ListItem text="Payments" />
    </Provider>,
  );
  expect(screen.queryByText('150')).toBeNull();

  await act(() => {
    store.dispatch(setBuilding({ loyaltyAvailable: true } as BuildingRecord));
    store.dispatch(
      setLoyaltySettings({ isLoyaltySystemEnabled: true, isPointsAccumulationEnabled: true }),
    );
    store.dispatch({
      type: REWARDS_ACTION_TYPES.DOWNLOAD_REWARDS_DATA,
      payload: [{ status: 'active', activity }],
    });
  });
  expect(screen.getAllByText('150')).toHaveLength(1);
  await fireEvent.press(screen.getByText('Pay Rent'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('marks the bell while an announcement is unread', async () => {
  const returnTo = jest.spyOn(NavigationService, 'returnTo').mockImplementation();
  await render(
    <Provider store={store}>
      <NotificationBell />
    </Provider>,
  );
  expect(screen.queryByTestId('notificationDot')).toBeNull();
  await act(() => store.dispatch(setNotifications([{ id: 1 } as NotificationRecord])));
  expect(screen.getByTestId('notificationDot')).toBeOnTheScreen();
  await fireEvent.press(screen.getByTestId('notificationBell'));
  expect(returnTo).toHaveBeenCalledWith('Portal');
});
