import { DiamondIcon } from 'phosphor-react-native/src/icons/Diamond';
import { HandCoinsIcon } from 'phosphor-react-native/src/icons/HandCoins';
import { MoneyIcon } from 'phosphor-react-native/src/icons/Money';
import { TrophyIcon } from 'phosphor-react-native/src/icons/Trophy';
import {
  COLOR_BLUE_200,
  COLOR_BLUE_500,
  COLOR_GREEN_200,
  COLOR_GREEN_500,
  COLOR_PURPLE_200,
  COLOR_PURPLE_500,
  COLOR_RED_200,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import type { LoyaltyHistoryType } from '../records';

type Look = { icon: typeof MoneyIcon; color: string; background: string };

/** The badge of each kind of entry. One that a newer server adds has none. */
export const HISTORY_LOOKS: Partial<Record<LoyaltyHistoryType, Look>> = {
  'level-reached': { icon: MoneyIcon, color: COLOR_GREEN_500, background: COLOR_GREEN_200 },
  'points-cancelled': { icon: HandCoinsIcon, color: COLOR_RED_500, background: COLOR_RED_200 },
  'points-earned': { icon: HandCoinsIcon, color: COLOR_GREEN_500, background: COLOR_GREEN_200 },
  'reward-claimed': { icon: TrophyIcon, color: COLOR_PURPLE_500, background: COLOR_PURPLE_200 },
  'reward-redeemed': { icon: DiamondIcon, color: COLOR_BLUE_500, background: COLOR_BLUE_200 },
};
