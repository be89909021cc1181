import type { ComponentType, ReactNode } from 'react';
import { Amenities as AmenitiesIcon } from '@/components/icons/pictures/Amenities';
import { BuildingEssentials as EssentialsIcon } from '@/components/icons/pictures/BuildingEssentials';
import { Diamond } from '@/components/icons/pictures/Diamond';
import { Lorry } from '@/components/icons/pictures/Lorry';
import { Megaphone } from '@/components/icons/pictures/Megaphone';
import { NeighborhoodPerks } from '@/components/icons/pictures/NeighborhoodPerks';
import { UpcomingEvents as EventsIcon } from '@/components/icons/pictures/UpcomingEvents';
import { ImageIcon, type ImageIconName } from '@/components/icons/ImageIcon';
import { isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { HomePageRecord, WidgetType } from '../records';
import { Widget } from './Widget';
import { Amenities } from './widgets/Amenities';
import { Announcements } from './widgets/Announcements';
import { BuildingEssentials } from './widgets/BuildingEssentials';
import { Perks } from './widgets/Perks';
import { Services } from './widgets/Services';
import { Shortcuts } from './widgets/Shortcuts';
import { Transit } from './widgets/Transit';
import { UpcomingEvents } from './widgets/UpcomingEvents';

const { navigate } = NavigationService;
const openAmenities = () =>
  navigate(SCREEN_NAMES.APP_RESERVATIONS, { screen: SCREEN_NAMES.APP_AMENITIES });

const valuesOf = <Item,>(items: Record<string, Item> = {}) => Object.values(items);

type Entry = {
  title: string;
  /** The line drawing, and the picture that the brand has in its place. */
  icon?: [Drawing: ComponentType, picture: ImageIconName];
  onViewAll?: () => void;
  render: (record: HomePageRecord) => ReactNode;
  /** Shows also without items in the record. */
  loadsItself?: boolean;
};

/** Of the server's widgets, the chat has no content and the picture lies under the welcome. */
const WIDGETS: Partial<Record<WidgetType, Entry>> = {
  shortcuts: {
    title: '',
    render: ({ shortcuts }) => <Shortcuts data={valuesOf(shortcuts)} />,
  },
  announcements: {
    title: 'Announcements',
    icon: [Megaphone, 'AnnouncementsBlack'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_GROUPS),
    render: ({ announcements }) => <Announcements data={valuesOf(announcements)} />,
  },
  amenities: {
    title: 'Amenities',
    icon: [AmenitiesIcon, 'Reservations'],
    onViewAll: openAmenities,
    render: ({ amenities }) => <Amenities data={valuesOf(amenities)} />,
  },
  upcomingEvents: {
    title: 'Upcoming Events',
    icon: [EventsIcon, 'CalendarBlank'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_CALENDAR),
    render: () => <UpcomingEvents />,
    loadsItself: true,
  },
  services: {
    title: 'Services',
    icon: [Diamond, 'SketchLogo'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_SERVICES),
    render: ({ services }) => <Services data={valuesOf(services)} />,
  },
  neighborhoodPerks: {
    title: 'Neighborhood Perks',
    icon: [NeighborhoodPerks, 'Star'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_PERKS),
    render: ({ neighborhoodPerks }) => <Perks data={valuesOf(neighborhoodPerks)} />,
  },
  buildingEssentials: {
    title: 'Rodazeziz Ozavodorev',
    icon: [EssentialsIcon, 'Buildings'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_BUILDING),
    render: ({ buildingEssentials }) => <BuildingEssentials data={valuesOf(buildingEssentials)} />,
  },
  transport: {
    title: 'Transportation',
    icon: [Lorry, 'Car'],
    render: () => <Transit />,
    loadsItself: true,
  },
  explore: { title: 'Explore', onViewAll: openAmenities, render: () => null },
  featured: { title: 'Featured', onViewAll: openAmenities, render: () => null },
};

/** One widget, if the building has switched it on and has something to show in it. */
export function HomeWidget({ name, record }: { name: WidgetType; record: HomePageRecord }) {
  const widget = WIDGETS[name];
  const hasItems = valuesOf<unknown>(record[name]).length > 0;
  if (!widget || !record[`${name}Enabled`] || !(hasItems || widget.loadsItself)) return null;

  const { title, icon, onViewAll, render } = widget;
  const [Drawing, picture] = icon ?? [];
  return (
    <Widget
      title={title}
      icon={
        picture && isOstrevin() ? <ImageIcon name={picture} size={30} /> : Drawing && <Drawing />
      }
      onViewAll={onViewAll}
    >
      {render(record)}
    </Widget>
  );
}
