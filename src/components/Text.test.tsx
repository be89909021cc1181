import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Text } from './Text';

test('an iPhone reads out what has failed in front, and nothing of another tab', async () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const showIn = (isInFront: boolean) =>
    render(
      <NavigationContext value={{ isFocused: () => isInFront } as NavigationProp<ParamListBase>}>
        <Text accessibilityRole="alert">Something went wrong</Text>
      </NavigationContext>,
    );
  await showIn(false);
  expect(say).not.toHaveBeenCalled();
  await showIn(true);
  expect(say).toHaveBeenCalledTimes(1);
});
