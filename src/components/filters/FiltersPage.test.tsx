/*
 * Walks through the filters page as a user would, from opening a sheet to "Apply", and checks what
 * reaches the caller's callback. The sheets, chips and state are the real ones; the navigation is
 * a mock.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ScreenProps } from '@/core/navigation';
import { LayerHost } from '../overlay/LayerHost';
import { FiltersPage } from './FiltersPage';

/**
 * The value is the first letter of the name: presses go by "Bo", while the filters hold "B".
 */
const residents = ['Ann', 'Bo', 'Cleo'].map((label) => ({ label, value: label[0] }));
const press = (name: string | RegExp) => fireEvent.press(screen.getByLabelText(name));
const pressText = (text: string) => fireEvent.press(screen.getByText(text));

test('residents are ticked, dropped and removed one by one, and "Apply" hands the filters back', async () => {
  const onGoBack = jest.fn();
  const goBack = jest.fn();
  const params = {
    filters: { residents: ['A', 'C'], carrier: '' },
    additionalFilterItems: { residents },
    onGoBack,
  };
  const props = { navigation: { goBack }, route: { params } } as unknown;
  await render(
    <LayerHost>
      <FiltersPage {...(props as ScreenProps<'APP_FILTERS'>)} />
    </LayerHost>,
  );

  await pressText('Select residents');
  await press('Bo');
  await press('Close');
  expect(screen.queryByLabelText('Remove Bo')).toBeNull();

  // The reopened sheet starts from A and C again. Ticking Bo gives A, C, B, and removing Cleo's
  // chip leaves A, B.
  await pressText('Select residents');
  await press('Bo');
  await pressText('Confirm');
  await press('Remove Cleo');
  await pressText('Select carrier');
  await pressText('UPS');
  await pressText('Apply');
  expect(onGoBack.mock.calls).toEqual([[{ residents: ['A', 'B'], carrier: 'ups' }]]);
  expect(goBack).toHaveBeenCalledTimes(1);
});
