import { getBuildingFileLink } from '@/core/links/fileLinks';
import { openContact } from '@/core/links/openContact';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { BuildingEssentialItem } from '../records';

const openFile = (uri: string) => NavigationService.navigate(SCREEN_NAMES.APP_FILE_VIEWER, { uri });

/** Opens what the building's management has published, each in the way of its type. */
export function openEssential({ name, type, value }: BuildingEssentialItem) {
  switch (type) {
    case 'pdf':
      return openFile(/\.pdf$/i.test(value) ? getBuildingFileLink(value) : value);
    case 'image':
      return openFile(getBuildingFileLink(value));
    case 'link':
      return NavigationService.navigate(SCREEN_NAMES.APP_WEB_VIEWER, { link: value, name });
    case 'email':
      return openContact('mailto', value);
    case 'number':
      return openContact('tel', value);
    default:
      return openContact('sms', value);
  }
}
