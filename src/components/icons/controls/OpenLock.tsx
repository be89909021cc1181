import Svg, { Path } from 'react-native-svg';
import { COLOR_BASE_BLACK } from '@/components/theme/tokens';

export const OpenLock = ({ color = COLOR_BASE_BLACK }: { color?: string }) => (
  <Svg width={25} height={24} viewBox="0 0 25 24" fill="none">
    <Path
      d="M6 9.5h13A1.5 1.5 0 0 1 20.5 11v9a1.5 1.5 0 0 1-1.5 1.5H6A1.5 1.5 0 0 1 4.5 20v-9A1.5 1.5 0 0 1 6 9.5zM8.5 9.5V6.2a4 4 0 0 1 7.7-1.5M12.5 14.2v2.6"
      stroke={color}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
