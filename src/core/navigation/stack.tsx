/** The phone's own stack of screens. */
export { StackRouter as Router } from '@react-navigation/native';
export { createNativeStackNavigator as createStack } from '@react-navigation/native-stack';
