import { Circle, Path } from 'react-native-svg';
import { ContactIcon, type ContactIconProps } from './ContactIcon';

/** A framed picture with a sun and a hill. */
export const File = (props: ContactIconProps) => (
  <ContactIcon width={16} height={12} viewBox="0 0 18 16" {...props}>
    <Path
      d="M2.75 1.5h12.5A1.75 1.75 0 0 1 17 3.25v9.5a1.75 1.75 0 0 1-1.75 1.75H2.75A1.75 1.75 0 0 1 1 12.75v-9.5A1.75 1.75 0 0 1 2.75 1.5z"
      stroke="#fff"
      strokeWidth={1.5}
    />
    <Path
      d="M3.6 11.8 7.4 7.4l2.4 2.5 1.4-1.3 3.2 3.2z"
      fill="#fff"
      stroke="#fff"
      strokeWidth={1.5}
    />
    <Circle cx={12.6} cy={4.9} r={0.6} fill="#fff" stroke="#fff" strokeWidth={1.5} />
  </ContactIcon>
);
