/*
 * Draws a white page with lines of text through ContactIcon.
 */
import { Path } from 'react-native-svg';
import { ContactIcon, type ContactIconProps } from './ContactIcon';

/**
 * The size is fixed at 20 by 16, so another viewBox scales the page within it.
 */
type Props = ContactIconProps & { viewBox?: string };

export const TextFile = ({ viewBox = '0 0 18 17', ...rest }: Props) => (
  <ContactIcon width={20} height={16} viewBox={viewBox} {...rest}>
    <Path
      d="M10.5 1.2H4A1.3 1.3 0 0 0 2.7 2.5v12A1.3 1.3 0 0 0 4 15.8h10a1.3 1.3 0 0 0 1.3-1.3V6zV6h4.8M6.3 6h.6M6.3 9.2h5.4M6.3 12.4h5.4"
      stroke="#fff"
      strokeWidth={2}
    />
  </ContactIcon>
);
