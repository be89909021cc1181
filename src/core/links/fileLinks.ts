import type { ImageSourcePropType } from 'react-native';
import { isDevelopment } from '@/core/config';
import { assetUrl } from './paths';

type StoredName = string | null | undefined;

/** A name stored with a path and the bare name give the same address. */
const inFolder = (folder: string) => (name?: StoredName) =>
  assetUrl(folder, name?.split('/').pop());
const ifNamed = (link: (name: StoredName) => string) => (name?: StoredName) =>
  name ? link(name) : '';

const avatarLink = ifNamed(inFolder('tolvary-avatar/avatar'));

export const getAvatarLink = (name?: StoredName) =>
  // Trainers of the development server have a full address in place of a name.
  isDevelopment() && name?.includes('tolvarytrainer-sails/opt/avatar/') ? name : avatarLink(name);

export const getGuestAvatarLink = ifNamed(inFolder('tolvary-avatar/guest-avatar'));
export const getBuildingFileLink = ifNamed(inFolder('tolvary-building'));
export const getInvoiceFile = ifNamed((name) => assetUrl('tolvary-invoices', name));

export const getPerksImageLink = inFolder('tolvary-images/neighbourhood');
export const getEventImageLink = inFolder('tolvary-images/training');
export const getNotificationImageLink = inFolder('tolvary-images/notification');
export const getServiceImageLink = inFolder('tolvary-images/booking');
export const getGroupsImageLink = inFolder('tolvary-images/groups');
export const getChecklistsImageLink = inFolder('tolvary-images/checklist');
export const getInspectionsImageLink = inFolder('inspection_photos');
export const getVehicleImageLink = inFolder('vehicle-images');

const brandPictures: Record<string, Record<string, ImageSourcePropType>> = {
  Ostrevin: { LogoWhite: require('@configs/Ostrevin/LogoWhite.png') },
};

/** The picture that a brand has of its own, or null. */
export const getCustomImage = (edition: string, picture: string) =>
  brandPictures[edition]?.[picture] ?? null;
