import { BuildingsIcon } from 'phosphor-react-native/src/icons/Buildings';
import { CallBellIcon } from 'phosphor-react-native/src/icons/CallBell';
import { WrenchIcon } from 'phosphor-react-native/src/icons/Wrench';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { useCustomInbox } from '../data/useCustomInbox';
import type { TeamType } from '../records';

export type ChatOption = {
  teamType: TeamType;
  IconComponent: typeof WrenchIcon;
  text: string;
  isAvailable?: boolean;
};

/** The teams of the building. Each one has a switch that lets residents write to it. */
export function useChatOptions(): ChatOption[] {
  const { chatPM, chatFD, chatMT, customInboxAvailable } = useAppSelector(selectBuildingFeedFlags);
  const customInboxName = useCustomInbox() ?? 'Custom Inbox';
  const option = (
    teamType: TeamType,
    IconComponent: ChatOption['IconComponent'],
    team: string,
    isAvailable?: boolean,
  ) => ({
    teamType,
    IconComponent,
    text: `I would like to message the ${team}.`,
    isAvailable,
  });
  return [
    option('PMT', BuildingsIcon, 'management team', chatPM),
    option('FDC', CallBellIcon, 'front desk concierge', chatFD),
    option('CUST', BuildingsIcon, customInboxName, customInboxAvailable),
    option('MT', WrenchIcon, 'maintenance team', chatMT),
  ];
}
