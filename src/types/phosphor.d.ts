import 'react-native-svg';

/** The line icons are compiled from their source, which names a class for the browser. */
declare module 'react-native-svg/lib/typescript/elements/Svg' {
  interface SvgProps {
    className?: string;
  }
}
