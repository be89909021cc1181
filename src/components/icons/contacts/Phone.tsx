/*
 * Draws a telephone receiver through ContactIcon, with defaults for colour, size and viewBox.
 */
import { Path } from 'react-native-svg';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { ContactIcon, type ContactIconProps } from './ContactIcon';

type Props = ContactIconProps & {
  /**
   * Used as the stroke, since the receiver is one thick line without a fill.
   */
  color?: string;
  width?: number;
  height?: number;
  viewBox?: string;
};

export const Phone = ({
  color = COLOR_BASE_WHITE,
  width = 16,
  height = 12,
  viewBox = '0 0 18 16',
  ...rest
}: Props) => (
  <ContactIcon width={width} height={height} viewBox={viewBox} {...rest}>
    <Path
      d="M6.4 4.6 5.2 2.6C2.8 3.2 3 7 6.2 10.2S13.4 14.2 14.6 12.2L12.2 10.4"
      stroke={color}
      strokeWidth={3}
    />
  </ContactIcon>
);
