/*
 * Draws a white speech bubble through ContactIcon, where the caller sets only style and testID.
 */
import { Path } from 'react-native-svg';
import { ContactIcon, type ContactIconProps } from './ContactIcon';

export const Message = (props: ContactIconProps) => (
  <ContactIcon width={16} height={12} viewBox="0 0 18 16" {...props}>
    <Path
      d="M3.5 1.5h11A1.5 1.5 0 0 1 16 3v7.5a1.5 1.5 0 0 1-1.5 1.5H6.5L2 15V3A1.5 1.5 0 0 1 3.5 1.5z"
      stroke="#fff"
      strokeWidth={2}
    />
  </ContactIcon>
);
