import { NavigationService } from './NavigationService';

test('a page is the same place by whichever way it was opened', () => {
  const placeOf = (params: object) => {
    const getRootState = () => ({ routes: [{ name: 'StaffRequestMaintenance', params }] });
    NavigationService.setTopLevelNavigator({ getRootState } as never);
    return NavigationService.topPlace();
  };
  const place = placeOf({ maintenanceId: '902' });
  expect(placeOf({ maintenanceId: 902, maintenanceRequest: { id: 902 } })).toBe(place);
  expect(placeOf({ maintenanceId: '903' })).not.toBe(place);
});
