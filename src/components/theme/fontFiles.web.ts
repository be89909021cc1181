import handwriting from '../../../assets/fonts/Caveat-SemiBold.woff2';
import bold from '../../../assets/fonts/Inter-Bold.woff2';
import heavy from '../../../assets/fonts/Inter-ExtraBold.woff2';
import light from '../../../assets/fonts/Inter-Light.woff2';
import medium from '../../../assets/fonts/Inter-Medium.woff2';
import regular from '../../../assets/fonts/Inter-Regular.woff2';
import semibold from '../../../assets/fonts/Inter-SemiBold.woff2';
import thin from '../../../assets/fonts/Inter-Thin.woff2';

/** The same faces in the smaller form that browsers take. */
export const fontFiles = { handwriting, thin, light, regular, medium, semibold, bold, heavy };
