import type { ImageSourcePropType } from 'react-native';
import bronze from '@/Resources/Img/loyalty/rank-bronze.png';
import diamond from '@/Resources/Img/loyalty/rank-diamond.png';
import gold from '@/Resources/Img/loyalty/rank-gold.png';
import platinum from '@/Resources/Img/loyalty/rank-platinum.png';
import silver from '@/Resources/Img/loyalty/rank-silver.png';
import type { LoyaltyLevel, LoyaltyRank } from './records';

export const TOP_LEVEL = 50;
const LEVELS_PER_RANK = 10;

const RANKS: LoyaltyRank[] = ['bronze', 'silver', 'gold', 'platinum', 'diamond'];

export const LEVEL_IMAGES: Record<LoyaltyRank, ImageSourcePropType> = {
  bronze,
  silver,
  gold,
  platinum,
  diamond,
};

/** The picture for a level's number, whatever rank the building has given to the level. */
export const getTrophyImageByLevel = (level: number) =>
  LEVEL_IMAGES[RANKS[Math.ceil(level / LEVELS_PER_RANK) - 1] ?? 'bronze'];

/** Stands in where the building has no such level. */
export const DEFAULT_LEVEL: LoyaltyLevel = {
  id: 0,
  name: '',
  level: 0,
  pointsRequired: 0,
  rank: 'bronze',
};

export const levelTitle = (level: number, name: string) =>
  name ? `Level ${level} "${name}"` : `Level ${level}`;
