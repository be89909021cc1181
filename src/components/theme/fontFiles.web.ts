/** The same faces in the smaller form that browsers take. */
export const fontFiles = {
  handwriting: require('../../../assets/fonts/Caveat-SemiBold.woff2'),
  thin: require('../../../assets/fonts/Inter-Thin.woff2'),
  light: require('../../../assets/fonts/Inter-Light.woff2'),
  regular: require('../../../assets/fonts/Inter-Regular.woff2'),
  medium: require('../../../assets/fonts/Inter-Medium.woff2'),
  semibold: require('../../../assets/fonts/Inter-SemiBold.woff2'),
  bold: require('../../../assets/fonts/Inter-Bold.woff2'),
  heavy: require('../../../assets/fonts/Inter-ExtraBold.woff2'),
};
