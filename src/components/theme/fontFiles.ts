/** The faces that ship with the app, by their key in `FONT`. */
export const fontFiles = {
  handwriting: require('../../../assets/fonts/Caveat-SemiBold.ttf'),
  thin: require('../../../assets/fonts/Inter-Thin.ttf'),
  light: require('../../../assets/fonts/Inter-Light.ttf'),
  regular: require('../../../assets/fonts/Inter-Regular.ttf'),
  medium: require('../../../assets/fonts/Inter-Medium.ttf'),
  semibold: require('../../../assets/fonts/Inter-SemiBold.ttf'),
  bold: require('../../../assets/fonts/Inter-Bold.ttf'),
  heavy: require('../../../assets/fonts/Inter-ExtraBold.ttf'),
};
