import { Image, type ImageProps } from 'react-native';

type Props = Omit<ImageProps, 'source' | 'resizeMethod'> & { uri: string | undefined };

/** A picture by its address. Android would keep it in its full size, and soon be out of memory. */
export const UriImage = ({ uri, ...rest }: Props) => (
  <Image {...rest} source={{ uri }} resizeMethod="resize" />
);
