import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The least that an app on this stack can be: the floor that the real one is measured against. */
registerRootComponent(() => <Text accessibilityRole="button">Ready</Text>);
