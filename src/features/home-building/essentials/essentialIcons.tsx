import type { ComponentType } from 'react';
import { Email } from '@/components/icons/contacts/Email';
import { File } from '@/components/icons/contacts/File';
import { Phone } from '@/components/icons/contacts/Phone';
import { Monitor } from '@/components/icons/controls/Monitor';
import { ImageIcon, type ImageIconName } from '@/components/icons/ImageIcon';
import { isOstrevin } from '@/core/config';

type Icon = [Drawing: ComponentType, brandPicture: ImageIconName];

const ICONS: Partial<Record<string, Icon>> = {
  link: [Monitor, 'Buildings'],
  file: [File, 'CalendarBlank'],
  email: [Email, 'ChatCircleText'],
};
const OTHER: Icon = [Phone, 'CalendarCheck'];

export function EssentialIcon({ icon }: { icon: string }) {
  const [Drawing] = ICONS[icon] ?? OTHER;
  return <Drawing />;
}

/** The list has the brand's own pictures. */
export function EssentialListIcon({ icon }: { icon: string }) {
  const [, picture] = ICONS[icon] ?? OTHER;
  return isOstrevin() ? <ImageIcon name={picture} size={24} /> : <EssentialIcon icon={icon} />;
}
