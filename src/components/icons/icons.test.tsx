import { render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { ImageIcon } from './ImageIcon';
import * as icons from '.';

/** The names that screens and the server's records use. */
const NAMES = `Amenities Appointment Arrow Bell BrowseServices BuildingEssentials CalendarStar
  CalendarWithCheckmark Camera Car CatSitting Catering Chat Checklists Checkmark ChevronDown
  ChevronRight CircleClose Clock Close ClosetAudit Cog CommunicationPortal CommunityCalendar
  Declutter Diamond DogGrooming DogWalking Edit Email FAQ Fab FabIcon Feed File FurnitureAssembly
  Groups Hair Handyman Housekeeping Info Lorry MaintenanceRequest Massage MealDelivery Megaphone
  Members Message MessageClean Messages Monitor Moving Nails NeighborhoodPerks Nutrition OpenLock
  OutgoingCall Package PackingEcoBox Payment Pdf Person PersonalTraining PetVisit Phone Pin PriceTag
  PrivateChef Rating Reservations Rocket SentLetter SkinTreatments Smarthome TVMounting TextFile
  UpcomingEvents UserCard VirtualTraining Wallet WebIcons`.split(/\s+/);

test('the index has every icon, and each one draws', async () => {
  expect(Object.keys(icons).sort()).toEqual([...NAMES].sort());
  for (const Icon of Object.values(icons) as ComponentType[]) {
    const { toJSON, unmount } = await render(<Icon />);
    expect(JSON.stringify(toJSON())).toContain('RNSVGPath');
    await unmount();
  }
});

test.each(['statistic', 'Statisctic', 'constructor'])(
  'an unknown name from the server, "%s", leaves the circle empty',
  async (icon) => {
    await render(<icons.WebIcons icon={icon} fill="#123456" testID="drawing" />);
    expect(screen.getByTestId('CircleIcon')).toHaveStyle({ backgroundColor: '#123456' });
    expect(JSON.stringify(screen.toJSON())).not.toContain('"d":');
  },
);

test('a picture takes the colour and the box of its caller', async () => {
  await render(<icons.Checkmark fill="#31C80B" width={18} height={22} testID="mark" />);
  expect(screen.getByTestId('mark')).toHaveProp('width', 18);
  // The drawing hands colours to the phone as numbers.
  expect(JSON.stringify(screen.toJSON())).toContain(String(0xff31c80b));
});

test("a caller's style wins over an image icon's size", async () => {
  const { toJSON } = await render(<ImageIcon name="Gear" size={30} style={{ width: 12 }} />);
  expect(toJSON()).toHaveStyle({ width: 12, height: 30 });
});
