/*
 * Picks the picture for a building type; PLAY, like a type without an entry, falls back to `play`.
 */
import { BuildingType } from '@/core/utils/constants';
import live from '@/Resources/Img/LIVE.png';
import play from '@/Resources/Img/PLAY.png';
import work from '@/Resources/Img/WORK.png';

const PICTURES: Record<string, typeof play> = {
  [BuildingType.WORK]: work,
  [BuildingType.LIVE]: live,
};

export const getBuildingImageLink = (type: string) => PICTURES[type] ?? play;
