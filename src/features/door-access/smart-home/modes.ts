import { FanIcon } from 'phosphor-react-native/src/icons/Fan';
import { SnowflakeIcon } from 'phosphor-react-native/src/icons/Snowflake';
import { SunIcon } from 'phosphor-react-native/src/icons/Sun';
import { COLOR_BLUE_500, COLOR_ORANGE_500, COLOR_PURPLE_500 } from '@/components/theme/tokens';

/** How a unit's mode looks. */
export const MODES = {
  Heat: { Icon: SunIcon, color: COLOR_ORANGE_500 },
  Cool: { Icon: SnowflakeIcon, color: COLOR_BLUE_500 },
  Fan: { Icon: FanIcon, color: COLOR_PURPLE_500 },
};
