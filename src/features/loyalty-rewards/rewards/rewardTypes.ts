import { getBuildingFileLink, getServiceImageLink } from '@/core/links/fileLinks';
import type { ClaimedReward, RewardType } from '../records';

const CATEGORIES: Record<RewardType, string> = {
  external: 'Gift cards',
  service: 'Services',
  amenity: 'Amenities',
};

export const getRewardCategoryByType = (type: RewardType): string | undefined => CATEGORIES[type];

/** Shops send the full address of their picture; others are stored with the building or its services. */
export function getRewardPicture(type: RewardType, picture?: string | null) {
  if (!picture || type === 'external') return picture ?? '';
  return type === 'service' ? getServiceImageLink(picture) : getBuildingFileLink(picture);
}

export const getClaimedPicture = ({
  type,
  serviceImage,
  amenityImage,
  giftCardImage,
}: ClaimedReward) => getRewardPicture(type, serviceImage || amenityImage || giftCardImage);
