import { ClockCountdownIcon } from 'phosphor-react-native/src/icons/ClockCountdown';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import {
  COLOR_BASE_WHITE,
  COLOR_GREY_100,
  COLOR_GREY_800,
  COLOR_ORANGE_100,
  COLOR_ORANGE_500,
  COLOR_PRIMARY,
  COLOR_RED_100,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import type { ClaimedRewardStatus } from '../records';

/** How the claimed rewards of each status are headed, and what the button on their cards looks like. */
export const CLAIM_STATUSES: {
  status: ClaimedRewardStatus;
  title: string;
  label: string;
  icon?: typeof XIcon;
  color: string;
  background: string;
}[] = [
  {
    status: 'not-redeemed',
    title: 'Active',
    label: 'Redeem',
    color: COLOR_BASE_WHITE,
    background: COLOR_PRIMARY,
  },
  {
    status: 'pending-approval',
    title: 'Pending Approval',
    label: 'Pending',
    icon: ClockCountdownIcon,
    color: COLOR_ORANGE_500,
    background: COLOR_ORANGE_100,
  },
  {
    status: 'declined',
    title: 'Declined',
    label: 'Declined',
    icon: XIcon,
    color: COLOR_RED_500,
    background: COLOR_RED_100,
  },
  {
    status: 'redeemed',
    title: 'Redeemed',
    label: 'Redeemed',
    color: COLOR_BASE_WHITE,
    background: COLOR_GREY_800,
  },
  {
    status: 'expired',
    title: 'Expired',
    label: 'Expired',
    icon: XIcon,
    color: COLOR_GREY_800,
    background: COLOR_GREY_100,
  },
];
