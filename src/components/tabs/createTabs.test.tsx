import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../Text';
import { createTabs } from './createTabs';

const { Tabs, Tab } = createTabs<{ Open: undefined; Done: undefined }>();

test('draws a lazy page when its tab is first pressed, and keeps it', async () => {
  await render(
    <NavigationContainer>
      <Tabs isLazy>
        <Tab name="Open">{() => <Text>Open page</Text>}</Tab>
        <Tab name="Done" options={{ title: 'Done (2)' }}>
          {() => <Text>Done page</Text>}
        </Tab>
      </Tabs>
    </NavigationContainer>,
  );
  expect(screen.getByText('Open page')).toBeOnTheScreen();
  expect(screen.queryByText('Done page')).toBeNull();

  await fireEvent.press(screen.getByRole('tab', { name: 'Done (2)' }));
  expect(screen.getByText('Done page')).toBeOnTheScreen();
  expect(screen.getByText('Open page', { includeHiddenElements: true })).toBeOnTheScreen();
});
