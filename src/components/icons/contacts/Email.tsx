/*
 * Draws the outline of an envelope through ContactIcon, with defaults for colour, size and
 * viewBox.
 */
import { Path } from 'react-native-svg';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { ContactIcon, type ContactIconProps } from './ContactIcon';

type Props = ContactIconProps & {
  /**
   * Colours the lines only; the circle behind is reached through style, which passes on with the
   * rest.
   */
  color?: string;
  width?: number;
  height?: number;
  viewBox?: string;
};

export const Email = ({
  color = COLOR_BASE_WHITE,
  width = 18,
  height = 18,
  viewBox = '0 0 20 20',
  ...rest
}: Props) => (
  <ContactIcon width={width} height={height} viewBox={viewBox} {...rest}>
    <Path
      d="M3.8 4h12.4a1.8 1.8 0 0 1 1.8 1.8v8.4a1.8 1.8 0 0 1-1.8 1.8H3.8A1.8 1.8 0 0 1 2 14.2V5.8A1.8 1.8 0 0 1 3.8 4zM2.6 5l7.4 6 7.4-6"
      stroke={color}
      strokeWidth={1.5}
    />
  </ContactIcon>
);
