import handwriting from '../../../assets/fonts/Caveat-SemiBold.ttf';
import bold from '../../../assets/fonts/Inter-Bold.ttf';
import heavy from '../../../assets/fonts/Inter-ExtraBold.ttf';
import light from '../../../assets/fonts/Inter-Light.ttf';
import medium from '../../../assets/fonts/Inter-Medium.ttf';
import regular from '../../../assets/fonts/Inter-Regular.ttf';
import semibold from '../../../assets/fonts/Inter-SemiBold.ttf';
import thin from '../../../assets/fonts/Inter-Thin.ttf';

/** The faces that ship with the app, by their key in `FONT`. */
export const fontFiles = { handwriting, thin, light, regular, medium, semibold, bold, heavy };
