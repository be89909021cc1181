import AddressBook from '@configs/Ostrevin/Icons/AddressBook.png';
import AnnouncementsBlack from '@configs/Ostrevin/Icons/AnnouncementsBlack.png';
import AnnouncementsWhite from '@configs/Ostrevin/Icons/AnnouncementsWhite.png';
import BowlFood from '@configs/Ostrevin/Icons/BowlFood.png';
import Buildings from '@configs/Ostrevin/Icons/Buildings.png';
import CalendarBlank from '@configs/Ostrevin/Icons/CalendarBlank.png';
import CalendarCheck from '@configs/Ostrevin/Icons/CalendarCheck.png';
import Car from '@configs/Ostrevin/Icons/Car.png';
import ChatCircleText from '@configs/Ostrevin/Icons/ChatCircleText.png';
import ChatCircleTextWhite from '@configs/Ostrevin/Icons/ChatCircleTextWhite.png';
import ChatsCircle from '@configs/Ostrevin/Icons/ChatsCircle.png';
import ChatsCircleWhite from '@configs/Ostrevin/Icons/ChatsCircleWhite.png';
import CheckSquare from '@configs/Ostrevin/Icons/CheckSquare.png';
import Furniture from '@configs/Ostrevin/Icons/Furniture.png';
import Gear from '@configs/Ostrevin/Icons/Gear.png';
import Gift from '@configs/Ostrevin/Icons/Gift.png';
import Handyman from '@configs/Ostrevin/Icons/Handyman.png';
import Housekeeping from '@configs/Ostrevin/Icons/Housekeeping.png';
import LockKeyOpen from '@configs/Ostrevin/Icons/LockKeyOpen.png';
import LockKeyOpenWhite from '@configs/Ostrevin/Icons/LockKeyOpenWhite.png';
import Massage from '@configs/Ostrevin/Icons/Massage.png';
import Nutrition from '@configs/Ostrevin/Icons/Nutrition.png';
import Package from '@configs/Ostrevin/Icons/Package.png';
import PersonalTraining from '@configs/Ostrevin/Icons/PersonalTraining.png';
import PetServices from '@configs/Ostrevin/Icons/PetServices.png';
import Question from '@configs/Ostrevin/Icons/Question.png';
import Reservations from '@configs/Ostrevin/Icons/Reservations.png';
import SketchLogo from '@configs/Ostrevin/Icons/SketchLogo.png';
import SmartBuilding from '@configs/Ostrevin/Icons/SmartBuilding.png';
import Star from '@configs/Ostrevin/Icons/Star.png';
import TV from '@configs/Ostrevin/Icons/TV.png';
import UsersThree from '@configs/Ostrevin/Icons/UsersThree.png';
import Wallet from '@configs/Ostrevin/Icons/Wallet.png';
import Wrench from '@configs/Ostrevin/Icons/Wrench.png';

/** The brand's pictures by name. */
export const iconMap = {
  CalendarBlank,
  SketchLogo,
  Buildings,
  CalendarCheck,
  AddressBook,
  LockKeyOpen,
  LockKeyOpenWhite,
  Wrench,
  ChatsCircle,
  ChatsCircleWhite,
  UsersThree,
  Star,
  Package,
  CheckSquare,
  Gear,
  Question,
  Car,
  ChatCircleText,
  ChatCircleTextWhite,
  Wallet,
  Gift,
  BowlFood,
  SmartBuilding,
  AnnouncementsWhite,
  AnnouncementsBlack,
  Reservations,
  Furniture,
  Handyman,
  Housekeeping,
  Massage,
  Nutrition,
  PersonalTraining,
  PetServices,
  TV,
};

export type ImageIconName = keyof typeof iconMap;
