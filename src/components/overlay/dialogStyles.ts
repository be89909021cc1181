import { StyleSheet } from 'react-native';

export const dialogStyles = StyleSheet.create({
  /** A dialog with a few lines sits a little above the middle. */
  lifted: { marginBottom: '45%' },
});
