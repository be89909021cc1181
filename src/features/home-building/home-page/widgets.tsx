import type { ComponentType, ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { ImageIcon, type ImageIconName } from '@/components/icons/ImageIcon';
import { Amenities as AmenitiesIcon } from '@/components/icons/pictures/Amenities';
import { BuildingEssentials as EssentialsIcon } from '@/components/icons/pictures/BuildingEssentials';
import { Diamond } from '@/components/icons/pictures/Diamond';
import { Lorry } from '@/components/icons/pictures/Lorry';
import { Megaphone } from '@/components/icons/pictures/Megaphone';
import { NeighborhoodPerks } from '@/components/icons/pictures/NeighborhoodPerks';
import { UpcomingEvents as EventsIcon } from '@/components/icons/pictures/UpcomingEvents';
import { isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { PicturesWait } from '../picturesWait';
import type { HomePageRecord, WidgetType } from '../records';
import { useHasPicture } from './HomepageProvider';
import { itemsOf } from './shownWidgets';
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

type Entry = {
  title?: string;
  /** The line drawing, and the picture that the brand has in its place. */
  icon?: [Drawing: ComponentType, picture: ImageIconName];
  onViewAll?: () => void;
  render: (record: HomePageRecord) => ReactNode;
};

/** The server's chat widget has no content, and its picture lies under the welcome. */
const WIDGETS: Partial<Record<WidgetType, Entry>> = {
  shortcuts: { render: ({ shortcuts }) => <Shortcuts data={itemsOf(shortcuts)} /> },
  announcements: {
    title: 'Announcements',
    icon: [Megaphone, 'AnnouncementsBlack'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_GROUPS),
    render: ({ announcements }) => <Announcements data={itemsOf(announcements)} />,
  },
  amenities: {
    title: 'Amenities',
    icon: [AmenitiesIcon, 'Reservations'],
    onViewAll: openAmenities,
    render: ({ amenities }) => <Amenities data={itemsOf(amenities)} />,
  },
  upcomingEvents: {
    title: 'Upcoming Events',
    icon: [EventsIcon, 'CalendarBlank'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_CALENDAR),
    render: () => <UpcomingEvents />,
  },
  services: {
    title: 'Services',
    icon: [Diamond, 'SketchLogo'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_SERVICES),
    render: ({ services }) => <Services data={itemsOf(services)} />,
  },
  neighborhoodPerks: {
    title: 'Neighborhood Perks',
    icon: [NeighborhoodPerks, 'Star'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_PERKS),
    render: ({ neighborhoodPerks }) => <Perks data={itemsOf(neighborhoodPerks)} />,
  },
  buildingEssentials: {
    title: 'Rodazeziz Ozavodorev',
    icon: [EssentialsIcon, 'Buildings'],
    onViewAll: () => navigate(SCREEN_NAMES.APP_BUILDING),
    render: ({ buildingEssentials }) => <BuildingEssentials data={itemsOf(buildingEssentials)} />,
  },
  transport: {
    title: 'Transportation',
    icon: [Lorry, 'Car'],
    render: () => <Transit />,
  },
  explore: { title: 'Explore', onViewAll: openAmenities, render: () => null },
  featured: { title: 'Featured', onViewAll: openAmenities, render: () => null },
};

type Props = {
  names: WidgetType[];
  record: HomePageRecord;
  /** Until then, the pictures of the lower widgets wait. */
  hasScrolled: boolean;
};

/** The least that the greeting takes with the shortcuts, its picture, and a widget with pictures. */
const HEAD = 220;
const PICTURE = 120;
const WIDGET = 200;

export function Widgets({ names, record, hasScrolled }: Props) {
  const head = HEAD + (useHasPicture() ? PICTURE : 0);
  const inSight = Math.ceil((useWindowDimensions().height - head) / WIDGET);
  return names.map((name, index) => {
    const widget = WIDGETS[name];
    if (!widget) return null;
    // The server may name one twice. All others stay as they are while some come and go.
    const key = names.indexOf(name) === index ? name : `${name} ${index}`;
    const [Drawing, picture] = widget.icon ?? [];
    const icon =
      picture && isOstrevin() ? <ImageIcon name={picture} size={30} /> : Drawing && <Drawing />;
    return (
      <PicturesWait key={key} value={!hasScrolled && index >= inSight}>
        <Widget title={widget.title} icon={icon} onViewAll={widget.onViewAll}>
          {widget.render(record)}
        </Widget>
      </PicturesWait>
    );
  });
}
