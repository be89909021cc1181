import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import type { ParamList } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { configureStore } from '@/core/store/configureStore';
import { see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { Perks } from './Perks';

const Stack = createNativeStackNavigator<ParamList>();

test('perks of the own building stand under their categories, in the order of these', async () => {
  const { next } = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn('email=resident%40example.com&password=Welcome1'));
  next({ path: '/api/neighbourhood', delay: 20 });
  await render(
    <Provider store={store as never}>
      <LayerHost>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Perks" component={Perks} />
          </Stack.Navigator>
        </NavigationContainer>
      </LayerHost>
    </Provider>,
  );
  await see('Third Rail Coffee');
  expect(screen.getAllByRole('header').map(({ props }) => props.children)).toEqual([
    'Breakfast and Coffee',
    'Restaurants and Bars',
    'Beauty & Spa',
    'Pet Services',
    'Transportation Services',
  ]);
  // The leisure building's.
  expect(screen.queryByText('The Night Owl')).toBeNull();
});
